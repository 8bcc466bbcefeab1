/*
 * Renders the steps and the banner with made-up promotions and checks the wording the player sees.
 * The design flag is mocked, so each test has to choose a design before it renders.
 */
import { render, screen } from '@testing-library/react-native';
import { useCasinoUnifiedDesignFlag } from '@varantis/feature-flags';

import type { PromoDetail } from '../records';
import { PromoDetailBanner, PromoDetailSteps } from './views';

jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual('@varantis/feature-flags'),
  useCasinoUnifiedDesignFlag: jest.fn(),
}));

/**
 * Holds just the fields these tests need, hence the cast. The second step is the one under way, at
 * 20 of 50.
 */
const promo = {
  bonusConfigurationId: 'a',
  bonusInstanceId: 'i',
  title: 'Offer',
  postWageringType: 'CASINO',
  postWageringRequirement: 50,
  postWageringProgress: 20,
  stepsToComplete: [
    { id: '1', progress: 'completed', value: { text: 'Opt in' } },
    { id: '2', progress: 'pending', value: { text: 'Play $50' } },
    { id: '3', progress: 'pending', value: { text: 'Get $10' } },
  ],
} as unknown as PromoDetail;

it.each([
  [false, '$20.00 of $50.00'],
  [true, 'Progress $20.00 of $50.00'],
])('shows once how far the player is (newer design: %p)', (isNew, text) => {
  jest.mocked(useCasinoUnifiedDesignFlag).mockReturnValue(isNew);
  render(<PromoDetailSteps promo={promo} />);
  // The pattern matches both wordings, so an amount shown in two places at once would fail here.
  expect(screen.getAllByText(/of \$50/)).toHaveLength(1);
  expect(screen.getByText(text)).toBeVisible();
});

// The fields are spread last, so the undefined instance id overrides the "i" of the shared
// promotion.
it.each([
  [{ bonusType: 'NO_REWARD', status: 'CLAIMED', bonusInstanceId: undefined }, 'IN PROGRESS'],
  [{ bonusType: 'DEPOSIT', status: 'CLAIMED' }, 'OPTED IN'],
])('the banner of %j says: %s', (fields, text) => {
  jest.mocked(useCasinoUnifiedDesignFlag).mockReturnValue(false);
  render(<PromoDetailBanner promo={{ ...promo, bannerImage: 'a.png', ...fields } as PromoDetail} />);
  expect(screen.getByText(text)).toBeVisible();
});
