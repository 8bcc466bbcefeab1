/** A phone shows the game as a page. */
export const DominaraBuilderWebOverlay = () => null;
