export { Hero, type HeroProps, HeroStyles } from './Hero';
