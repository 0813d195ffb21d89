/**
 * Makes a coloured picture with a white disc as a data address; encoding keeps `#` from starting a
 * fragment.
 */
const draw = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 66 48"><path fill="${colour}" d="M0 0h66v48H0z"/><circle cx="33" cy="24" r="14" fill="#fff"/></svg>`,
  )}`;

/** Pictures that need no service. */
export const picture = draw("#7a5fc0");
export const pictureAgain = draw("#2c9c8f");
