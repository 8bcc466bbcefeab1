/*
 * Checks which pose key is chosen when the wish for gender, position or number can't be met in
 * full.
 */
import { getActionAssets } from './poses';

it.each<[string, string, string, number | 'random', string | undefined]>([
  ['tennis', 'female', 'goalie', 0, 'tennis_female_any_default_01'],
  ['football', 'female', 'any', 1, 'football_male_any_default_02'],
  ['icehockey', 'male', 'goalie', 6, 'icehockey_male_any_default_07'],
  ['football', 'male', 'any', 5, 'football_male_any_default_01'],
  ['icehockey', 'male', 'goalie', 'random', 'icehockey_male_goalie_default_04'],
  ['baseball', 'male', 'any', 'random', undefined],
])('%s, %s, %s, pose %s is drawn as %s', (sport, gender, position, pose, key) => {
  // Close to 1, so 'random' takes the last pose: of four goalies, floor(0.99 * 4) = 3, which is
  // key 04.
  const random = jest.spyOn(Math, 'random').mockReturnValue(0.99);
  // `key &&` keeps undefined for a sport without poses.
  expect(getActionAssets(sport, gender, position, pose).overlayKey).toBe(key && `silhouette_action_${key}`);
  random.mockRestore();
});
