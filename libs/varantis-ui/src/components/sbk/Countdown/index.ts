export { Countdown, CountdownComponent, CountdownStyles } from './Countdown';
