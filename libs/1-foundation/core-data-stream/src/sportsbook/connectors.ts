/*
 * Prepares one opener each for the pricing, live-score and micro-betting streams. Loading the
 * module opens nothing: a socket is begun once an opener has been called and a jurisdiction is
 * known. Each opener has its own store, manager and logger, so the three connections share no
 * state. If the config gives no address, the attempt ends and a later call starts anew.
 */
import { sportsbookConfig } from '@varantis/core-buildtime-config';

import { createDiffusionConnector } from './createDiffusionConnector';
import {
  LIVESCORES_DIFFUSION_MANAGER,
  livescoresDiffusionState$,
  logLivescoresDiffusion,
  logMicrobettingDiffusion,
  logPricingDiffusion,
  MICROBETTING_DIFFUSION_MANAGER,
  microbettingDiffusionState$,
  PRICING_DIFFUSION_MANAGER,
  pricingDiffusionState$,
} from './streams';

export const connectPricingDiffusion = createDiffusionConnector({
  state$: pricingDiffusionState$,
  manager: PRICING_DIFFUSION_MANAGER,
  log: logPricingDiffusion,
  resolveSocketUrl: (code) => sportsbookConfig.pricingDiffusionSocket(code),
});

export const connectLivescoresDiffusion = createDiffusionConnector({
  state$: livescoresDiffusionState$,
  manager: LIVESCORES_DIFFUSION_MANAGER,
  log: logLivescoresDiffusion,
  resolveSocketUrl: (code) => sportsbookConfig.livescoresDiffusionSocket(code),
});

export const connectMicrobettingDiffusion = createDiffusionConnector({
  state$: microbettingDiffusionState$,
  manager: MICROBETTING_DIFFUSION_MANAGER,
  log: logMicrobettingDiffusion,
  resolveSocketUrl: (code) => sportsbookConfig.microbettingDiffusionSocket(code),
});
