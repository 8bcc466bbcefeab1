import { branding, vuiBrand, vuiImagesDir } from '@varantis/core-buildtime-config';
import { followAppearance } from '@varantis/settings/appearance';
import { setupVUIConfig } from '@varantis/ui/setup';

export function startAppearance(): void {
  setupVUIConfig({ imagesDir: vuiImagesDir, brand: vuiBrand });
  followAppearance();
  // One export serves every edition, so the page's own title may name another.
  if (typeof document !== 'undefined') document.title = branding.appName;
}
