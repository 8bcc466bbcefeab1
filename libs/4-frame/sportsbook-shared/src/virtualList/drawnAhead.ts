/**
 * Each report of the scroll position makes a list look for rows to draw and lay all of them out again. A
 * swipe covers less between two of these than is drawn ahead, so nothing blank comes into sight.
 */
export const DRAWN_AHEAD = { drawDistance: 300, scrollEventThrottle: 48 };
