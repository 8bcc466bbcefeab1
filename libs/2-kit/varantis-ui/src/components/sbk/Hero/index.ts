export { Hero, HeroStyles } from './Hero';
