// Runs in the browser, in the place of the colour package that the styling package brings: it would rewrite colours
// to hex figures, as phones need them. A browser reads every notation, and one that can't be parsed is left as it is.
exports.parse = () => undefined;
