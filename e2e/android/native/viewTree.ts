import type { Callback, Realm } from '../Realm';
import { fakeModule, hostObject, safeArea } from './fakeModule';

export interface ViewNode {
  tag: number;
  /** The native view's name, such as "RCTView". */
  type: string;
  props: Record<string, unknown>;
  children: ViewNode[];
  /** React's own object for the view: events are addressed to it. */
  handle: object;
}

const RAW_TEXT = 'RCTRawText';
const TEXT_CONTAINERS = new Set(['RCTText', 'RCTVirtualText', 'AndroidTextInput']);

/** A tab that is not selected keeps its views, detached. */
const isDetached = ({ type, props }: ViewNode) => type === 'RNSScreen' && props.activityState === 0;
const flatten = (nodes: ViewNode[]): ViewNode[] =>
  nodes.flatMap((node) => (isDetached(node) ? [] : [node, ...flatten(node.children)]));

/** What a finger can hit: some buttons are out of its reach for a moment, since nobody can have read them yet. */
const reachable = (nodes: ViewNode[]): ViewNode[] =>
  nodes.flatMap((node) => {
    const { pointerEvents } = node.props;
    if (isDetached(node) || pointerEvents === 'none') return [];
    const children = pointerEvents === 'box-only' ? [] : reachable(node.children);
    return pointerEvents === 'box-none' ? children : [node, ...children];
  });

/** The text of a view and all below it. */
export const textOf = (node: ViewNode): string =>
  node.type === RAW_TEXT ? String(node.props.text) : node.children.map(textOf).join('');

/** The first line of what a view says: a button's name, without the sum that may stand below it. */
export function firstLineOf(node: ViewNode): string | undefined {
  if (node.type === 'RCTText') return textOf(node);
  for (const child of node.children) {
    const line = firstLineOf(child);
    if (line) return line;
  }
  return undefined;
}

/** The native half of React Native's renderer, as a plain tree without layout. */
export function installViewTree(realm: Realm) {
  let roots: ViewNode[] = [];
  let dispatch: Callback = () => {};

  const send = (node: ViewNode, event: string, payload: object = {}) =>
    realm.guard(dispatch)(node.handle, event, realm.copy({ target: node.tag, ...payload }));
  const clone = (node: ViewNode, children: ViewNode[], props?: object) =>
    hostObject({ ...node, children, props: { ...node.props, ...props } });

  realm.global.nativeFabricUIManager = fakeModule({
    createNode(tag: number, type: string, _root: number, props: ViewNode['props'] | null, handle: object) {
      const node = hostObject({ tag, type, props: props ?? {}, handle, children: [] });
      // The provider draws nothing before it knows the insets.
      if (type === 'RNCSafeAreaProvider') realm.after(0, () => send(node, 'topInsetsChange', safeArea));
      return node;
    },
    cloneNode: (node: ViewNode) => clone(node, node.children),
    cloneNodeWithNewChildren: (node: ViewNode) => clone(node, []),
    cloneNodeWithNewProps: (node: ViewNode, props: object) => clone(node, node.children, props),
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, props: object) => clone(node, [], props),
    appendChild(parent: ViewNode, child: ViewNode) {
      // React warns of this in a development build only; a release shows nothing in its place.
      if (child.type === RAW_TEXT && !TEXT_CONTAINERS.has(parent.type)) {
        realm.problems.add(`Text outside <Text>: "${textOf(child)}" in ${parent.type}`);
      }
      parent.children.push(child);
    },
    createChildSet: () => [],
    appendChildToSet: (set: ViewNode[], child: ViewNode) => set.push(child),
    completeRoot: (_root: number, set: ViewNode[]) => (roots = set),
    registerEventHandler: (handler: Callback) => (dispatch = handler),
    unstable_DefaultEventPriority: 1,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 3,
    unstable_IdleEventPriority: 4,
    unstable_getCurrentEventPriority: () => 1,
  });

  Object.assign(realm.global, {
    __nativeComponentRegistry__hasComponent: () => true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    // The one view of the old architecture that the app uses.
    RN$LegacyInterop_UIManager_getConstantsForViewManager: (name: string) =>
      name === 'RNCMaskedView' ? { NativeProps: {}, bubblingEventTypes: {}, directEventTypes: {} } : null,
  });

  return { views: () => flatten(roots), reachable: () => reachable(roots), send };
}
