/*
 * Sample props for the footer under one region code, with states that override a single prop each:
 * two columns for a wide window, and two other region codes.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Footer } from './Footer';

/**
 * Fills the callbacks, so that presses in the gallery have no effect.
 */
const press = () => {};

export const gallery: GalleryEntry = {
  name: 'Footer',
  component: Footer,
  props: {
    regionCode: 'ms',
    brandDisplayName: 'Varantis Sportsbook',
    rgIcon: 'brand_vrn_responsible_gaming_color',
    brandLogoIcon: 'brand_varantis_sportsbook_color',
    onScrollToTop: press,
    helpUrl: 'https://help.varantis.example/ms/support',
    rgHelpUrl: 'https://help.varantis.example/ms/support/responsible-gaming',
    onRGIconClick: press,
    onLiveChatPress: press,
    version: '1.0.0',
    buildNumber: '',
  },
  states: { 'wide window': { twoColumns: true }, Massachusetts: { regionCode: 'ma' }, Tennessee: { regionCode: 'tn' } },
};
