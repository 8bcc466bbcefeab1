/*
 * Checks the three things that screens rely on here: the merged texts of a brand, the complete set
 * of pictures and the recoloured logo. The tests run on the default edition unless they set
 * another one.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { render, screen } from '@testing-library/react-native';
import { SvgXml } from 'react-native-svg';
import { readBrandedAssets } from './assets/useBrandedAssets';
import { getBrandConfig } from './config/getBrandConfig';
import { BrandLogo } from './logo/BrandLogo';

// Called without settings, this takes back the edition that a test has set.
afterEach(() => setSettingsForTests());

test('a jurisdiction changes only the fields it names; everybody else gets the brand’s own record', () => {
  const plain = getBrandConfig('vrn', null);
  // toBe asks for the very same object, so no copy is made where nothing is overridden.
  expect(getBrandConfig('unheard-of', 'nj')).toBe(plain);
  // Every object inherits `constructor`, so a plain lookup would take it for an override.
  expect(getBrandConfig('vrn', 'constructor')).toBe(plain);

  const ontario = getBrandConfig('vrn', 'on');
  expect(ontario.content.location).toEqual({ ...plain.content.location, body: expect.stringContaining('province') });
  expect({ ...ontario.content, location: null }).toEqual({ ...plain.content, location: null });
});

test('the brand’s folder fills the set; without a folder the screens still draw', () => {
  const assets = readBrandedAssets();
  // LogoSVG, 6 common pictures, OnboardingLogoSVG and 22 optional ones.
  expect(Object.keys(assets)).toHaveLength(30);
  expect([assets.SplashGoblet, assets.SplashLaurel]).toEqual([null, null]);
  expect(assets.BG_Dark).toBeTruthy();

  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // An edition without an entry among the folders.
  setSettingsForTests({ edition: 'varantis-poker' });
  expect(readBrandedAssets()).toMatchObject({ LogoSVG: '<svg></svg>', Splash: null, LogoDark: null });
  expect(warn).toHaveBeenCalledWith('Failed to load branded assets, using fallbacks:', expect.any(Error));
});

test('a logo takes the wanted colour everywhere, and is nothing without a drawing', () => {
  const xml = '<svg><path fill="var(--aLogoFill)"/><path fill="var(--bLogoFill)"/></svg>';
  render(<BrandLogo logoSvg={xml} primaryColor="#123456" />);
  expect(screen.UNSAFE_getByType(SvgXml).props.xml).toBe('<svg><path fill="#123456"/><path fill="#123456"/></svg>');
  render(<BrandLogo />);
  expect(screen.toJSON()).toBeNull();
});
