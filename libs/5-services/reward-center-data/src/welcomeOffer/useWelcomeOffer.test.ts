/*
 * Runs the real hook and the shared `queryClient` against a stubbed gateway, to show that an ended
 * offer disappears when the status is fetched again. The clock first stands at the claim, then 8
 * days later, while the stub keeps sending equal data.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { authState, AuthStatus } from '@varantis/core-auth';
import { ApiGatewayClient } from '@varantis/core-networking';
import { queryClient } from '@varantis/sportsbook-shared';
import { createElement, type ReactNode } from 'react';
import { useWelcomeOffer, welcomeOfferStatusQuery } from '.';

// The status query is enabled only for an authenticated player with this flag on; the rest of the
// module stays real.
jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual('@varantis/feature-flags'),
  useWelcomeOfferFlag: () => true,
}));

/**
 * The campaign is fetched only with `shouldFetchWelcomeOffer` true and a `promoCode` that isn't
 * empty.
 */
const status = {
  promoCode: 'WELCOME',
  claimedAt: new Date(Date.now()).toISOString(),
  hasMadeFirstTimeDeposit: false,
  hasMadeFirstTimeBet: false,
  shouldFetchWelcomeOffer: true,
};
/**
 * Complete because the schema rejects a missing field. Only the 7 of `daysToClaimOffer` bears on
 * the result.
 */
const campaign = {
  uid: 'blt1',
  promoCode: 'WELCOME',
  campaignId: 'c1',
  endDate: '',
  betslipData: { betslipBannerHeadline: '', betslipBannerBackgroundImageUrl: '' },
  registrationData: {
    minimumDepositAmountRequired: 10,
    daysToClaimOffer: 7,
    sportIcon: '',
    registrationBannerBackgroundImageUrl: '',
    registrationSuccessHeadline: '',
    registrationSuccessSubheadline: '',
  },
  homepageData: { homepageBannerHeadline: '', homepageBannerBackgroundImageUrl: '' },
  howItWorksData: {
    howItWorksSubheader: '',
    howItWorksFallbackHeadline: '',
    howItWorksFallbackSubheadline: '',
    offerExpirationDate: '',
    howItWorksImageUrl: '',
    howItWorksSteps: [],
  },
  myPromosData: { myPromosHeadline: '', myPromosBannerBackgroundImageUrl: '', myPromosTermsAndConditionsHtml: '' },
};

it('an offer that has ended goes with the next answer, also with one that says the same as before', async () => {
  authState.status.set(AuthStatus.AUTHENTICATED);
  // Not from `Response.json`, whose records the cache would not know as equal here.
  const answer = (body: object) => ({ json: async () => ({ ...body }) }) as Response;
  jest
    .spyOn(ApiGatewayClient, 'get')
    .mockImplementation(async (url) => answer(url.includes('status') ? status : campaign));
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(QueryClientProvider, { client: queryClient }, children);
  const { result } = renderHook(useWelcomeOffer, { wrapper });
  await waitFor(() => expect(result.current.showWelcomeOffer).toBe(true));

  // One day past the 7 of the claim. The hook still holds the earlier reading time, so the offer
  // stays until an answer arrives.
  jest.setSystemTime(Date.now() + 8 * 86_400_000);
  // The key has to match the hook's own, here that of a player without an id. A refetch ignores
  // `staleTime`, and `dataUpdatedAt` moves although the data is equal.
  await act(() => queryClient.refetchQueries({ queryKey: welcomeOfferStatusQuery(undefined).queryKey }));
  await waitFor(() => expect(result.current.showWelcomeOffer).toBe(false));
});
