/*
 * Pins the text that toCssLinearGradient writes: 180 degrees unless an angle is given, whole
 * percentages without decimals, and locations of four decimals as percentages with two.
 */
import {
  SILVER_FILL,
  SILVER_FILL_LOCATIONS,
  toCssLinearGradient,
  VOG_GOLD_LINEAR_40,
  VOG_GOLD_LINEAR_LOCATIONS,
} from './colors';

it('writes gradients for stylesheets', () => {
  expect(toCssLinearGradient(['#FAF88E', '#C8993B'], [0, 0.5])).toBe(
    'linear-gradient(180deg, #FAF88E 0%, #C8993B 50%)',
  );
  expect(toCssLinearGradient(SILVER_FILL, SILVER_FILL_LOCATIONS, 90)).toBe(
    'linear-gradient(90deg, #A8A8A6 41.73%, #F9F8F6 62.38%, #D4D4D4 77.58%)',
  );
  expect(toCssLinearGradient(VOG_GOLD_LINEAR_40, VOG_GOLD_LINEAR_LOCATIONS)).not.toContain('undefined');
});
