/** Shows a picture whole, and as large as there is room. */
export const wholePicture = {
  position: "absolute",
  top: 0,
  left: 0,
  width: "100%",
  height: "100%",
  objectFit: "contain",
} as const;
