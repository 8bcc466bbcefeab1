/*
 * Holds the single notice that can show at a time, with the route base and whether a game is
 * active. The machine writes through the plain methods and the view reads through the hooks, both
 * on the same observable.
 */
import { observable, useValue } from '@varantis/state';

/** A tax form was issued for winnings, or a promotion's tracking is complete. */
type NotificationType = 'w2g' | 'pwt';

const nothing = () => ({
  isDisplaying: false,
  title: '',
  message: '',
  notificationType: 'w2g' as NotificationType,
  bonusConfigurationId: undefined as string | undefined,
  showConfirmExit: false,
});

export function createW2GStore() {
  // These two fields stay outside `nothing()`, so a new notice or a reset leaves them as they are.
  const state$ = observable({
    ...nothing(),
    promoRouteBase: undefined as string | undefined,
    isGameActive: false,
  });
  // With base `/promos` and id `spin/week` this gives `/promos/spin%2Fweek`: encoding keeps the id
  // one path segment.
  const promoPath = () => {
    const base = state$.promoRouteBase.get();
    const id = state$.bonusConfigurationId.get();
    return base && id ? `${base}/${encodeURIComponent(id)}` : undefined;
  };
  const show = (notificationType: NotificationType, title: string, message = '', bonusConfigurationId?: string) =>
    // In one go: a notice never shows with the words of the last one.
    state$.assign({ ...nothing(), notificationType, title, message, bonusConfigurationId, isDisplaying: true });
  return {
    state$,
    show: (title: string, message?: string): void => void show('w2g', title, message),
    showPwt: (title: string, message?: string, bonusConfigurationId?: string): void =>
      void show('pwt', title, message, bonusConfigurationId),
    // Title and message stay behind; only `reset` empties them.
    dismiss: (): void => void state$.assign({ isDisplaying: false, showConfirmExit: false }),
    reset: (): void => void state$.assign(nothing()),
    setPromoRouteBase: (base?: string): void => state$.promoRouteBase.set(base),
    setGameActive: (isActive: boolean): void => state$.isGameActive.set(isActive),
    setShowConfirmExit: (isShown: boolean): void => state$.showConfirmExit.set(isShown),
    peekPromoPath: promoPath,
    useNotice: () => useValue(state$),
    usePromoPath: () => useValue(promoPath),
  };
}

export type W2GStore = ReturnType<typeof createW2GStore>;
