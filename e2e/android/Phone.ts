import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from '@playwright/test';
import { getConfig } from 'expo/config';
import { installExpoModules } from './native/expoModules';
import type { Device, EventEmitter } from './native/fakeModule';
import { createNetwork } from './native/network';
import { installReactNativeModules } from './native/reactNativeModules';
import { firstLineOf, installViewTree, textOf, type ViewNode } from './native/viewTree';
import { Realm } from './Realm';

const root = join(__dirname, '..', '..');
const bundleFolder = join(root, 'dist', 'android', '_expo', 'static', 'js', 'android');
const POLL = { intervals: [25] };

export function bundlePath(): string {
  const file = readdirSync(bundleFolder).find((name) => name.endsWith('.js'));
  if (!file) throw new Error('The Android bundle is missing: run "npm run e2e:android".');
  return join(bundleFolder, file);
}

export const newDevice = (): Device => ({ stores: new Map(), secureStore: new Map(), permissions: new Set() });

interface Router {
  push(path: string): void;
  dismissTo(path: string): void;
}

/** One run of the Android bundle. A restart is a new `Phone` on the same device. */
export class Phone {
  private readonly realm = new Realm();
  private readonly network = createNetwork(this.realm);
  private readonly tree = installViewTree(this.realm);
  private readonly appConfig = getConfig(root, { isPublicConfig: true }).exp;
  private typedCount = 0;

  /** With a link, the system starts the app for it. */
  constructor(
    private readonly device: Device,
    settings: object,
    link?: string,
  ) {
    installReactNativeModules(this.realm, device, this.network, link === undefined ? null : this.urlOf(link));
    installExpoModules(this.realm, device, this.network, this.appConfig);
    this.realm.global.__VARANTIS_SETTINGS__ = JSON.stringify(settings);
    const path = bundlePath();
    this.realm.run(readFileSync(path, 'utf8'), path);
  }

  /** Exceptions, logged errors and misplaced texts since the last call. */
  takeProblems(): string[] {
    const problems = [...this.realm.problems];
    this.realm.problems.clear();
    return problems;
  }

  /** Every text and accessibility label of the attached screens. */
  texts(): string[] {
    return this.tree.views().flatMap((node) => {
      const label = node.props.accessibilityLabel;
      return [...(node.type === 'RCTText' ? [textOf(node)] : []), ...(typeof label === 'string' ? [label] : [])];
    });
  }

  async shows(text: string): Promise<void> {
    await expect.poll(() => this.texts(), POLL).toContain(text);
  }

  async hasStatusBar(style: 'light-content' | 'dark-content'): Promise<void> {
    await expect.poll(() => this.device.statusBarStyle, POLL).toBe(style);
  }

  async press(name: string): Promise<void> {
    const isNamed = (node: ViewNode) => [node.props.accessibilityLabel, textOf(node), firstLineOf(node)].includes(name);
    const isButton = (node: ViewNode) => Boolean(node.props.focusable) && isNamed(node);
    this.tree.send(await this.find(name, isButton, this.tree.reachable), 'topClick');
    await this.settle();
  }

  async type(label: string, text: string): Promise<void> {
    const field = await this.find(
      label,
      ({ type, props }) => type === 'AndroidTextInput' && props.accessibilityLabel === label,
    );
    this.typedCount += 1;
    this.tree.send(field, 'topChange', { text, eventCount: this.typedCount });
    await this.settle();
  }

  /** A link from the system: a web address, or a path in the app's own scheme. */
  async openLink(link: string): Promise<void> {
    this.realm.emit('url', { url: this.urlOf(link) });
    await this.settle();
  }

  /** The system's own back, which reaches the topmost window alone. */
  async goBack(): Promise<void> {
    const window = this.tree.views().findLast(({ type }) => type === 'RCTModalHostView');
    if (window) this.tree.send(window, 'topRequestClose');
    else this.realm.emit('hardwareBackPress');
    await this.settle();
  }

  /** The system reports another network, as it does after a gap. */
  async changeNetwork(): Promise<void> {
    const { modules } = this.realm.global.expo as unknown as { modules: { ExpoNetwork: EventEmitter } };
    const state = this.realm.copy({ type: 'CELLULAR', isConnected: true, isInternetReachable: true });
    this.realm.guard(() => modules.ExpoNetwork.emit('onNetworkStateChanged', state))();
    await this.settle();
  }

  /** Straight to the router: links are rewritten on their way, and don't reach every route. */
  async navigate(path: string, how: keyof Router = 'push'): Promise<void> {
    const router = this.realm.exportOf('router', 'useRouter') as Router;
    this.realm.guard(() => router[how](path))();
    await this.settle();
  }

  stop(): void {
    this.realm.stop();
    this.network.close();
  }

  private urlOf(link: string): string {
    return link.startsWith('/') ? `${this.appConfig.scheme}:/${link}` : link;
  }

  /** The topmost view that matches, as soon as there is one. */
  private async find(name: string, matches: (node: ViewNode) => boolean, among = this.tree.views): Promise<ViewNode> {
    const found = () => among().findLast(matches);
    // Polled as texts, so that a failure lists what the screen showed instead.
    await expect.poll(() => (found() ? [name] : this.texts().map((text) => `· ${text}`)), POLL).toContain(name);
    return found() as ViewNode;
  }

  /** Lets renders and effects run, until several frames in a row have had no open request. */
  private async settle(): Promise<void> {
    let quietFrames = 0;
    const open = () => {
      const requests = this.network.pending();
      quietFrames = requests.length === 0 ? quietFrames + 1 : 0;
      return quietFrames > 3 ? 'none' : requests;
    };
    await expect.poll(open, { ...POLL, message: 'the app’s open requests' }).toBe('none');
  }
}
