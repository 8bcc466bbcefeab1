const OVER_THE_TABS =
  /^\/(\((modal|dialog|modals_reward_center)\)|account|betslip|deposit|free_to_play|login|racebook|registration|support|verification|web-view|withdraw)(\/|\?|$)/;

/** Whether an address is that of a screen that lies over the tabs. Everything else is a page inside them. */
export const isOverTheTabs = (path: string): boolean => OVER_THE_TABS.test(path);
