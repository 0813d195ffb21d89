/** What the account remembers for each product. The names are part of its stored settings. */
export const MANUAL_TARGET_SETTING = "manual-target";
export const BOOST_TARGET = "boost-target";
export const BOOST_DURATION = "boost-duration";

export const buildKey = (name: string, productId: string) => `${name}-${productId}`;
