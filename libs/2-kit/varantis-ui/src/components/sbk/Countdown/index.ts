export { CountdownComponent } from './Countdown';
