/*
 * Gives tests a navigation that only records its calls: the shop counts as shown, and work passed
 * to navigateBackAndThen isn't run.
 */
import type { ShopNavigationService } from '../shopNavigation';

export const createFakeNavigation = (): jest.Mocked<ShopNavigationService> => ({
  isShown: jest.fn(() => true),
  navigateToLanding: jest.fn(),
  navigateToBonusCash: jest.fn(),
  navigateToSpinsList: jest.fn(),
  navigateToSelection: jest.fn(),
  navigateToMoreVarantis: jest.fn(),
  navigateToForYou: jest.fn(),
  navigateBack: jest.fn(),
  navigateBackAndThen: jest.fn(),
});
