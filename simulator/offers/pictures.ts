/** Each stands in a field of 100 by 100. */
const shapes = {
  bulb: `<path d="M50 14a28 28 0 0 0-15 52v8h30v-8a28 28 0 0 0-15-52z" fill="#ffd76a"/><path d="M37 78h26v12H37z" fill="#5e7183"/>`,
  "bulb-colour": `<path d="M50 14a28 28 0 0 0-15 52v8h30v-8a28 28 0 0 0-15-52z" fill="#b58cff"/><path d="M37 78h26v12H37z" fill="#5e7183"/>`,
  plug: `<rect x="22" y="18" width="56" height="68" rx="12" fill="#fff"/><path d="M46 32h8v16h-8zM32 58h14v8H32zM54 58h14v8H54z" fill="#33495b"/>`,
  valve: `<rect x="30" y="14" width="40" height="56" rx="14" fill="#fff"/><circle cx="50" cy="36" r="10" fill="#3de8ab"/><path d="M40 70h20v20H40z" fill="#5e7183"/>`,
  thermostat: `<circle cx="50" cy="52" r="36" fill="#fff"/><circle cx="50" cy="52" r="25" fill="none" stroke="#f2742b" stroke-width="6"/>`,
  "door-sensor": `<rect x="28" y="14" width="26" height="74" rx="8" fill="#fff"/><rect x="60" y="30" width="12" height="42" rx="5" fill="#fff"/>`,
  "motion-sensor": `<path d="M24 30h52v24a26 30 0 0 1-52 0z" fill="#fff"/><circle cx="50" cy="50" r="10" fill="#5e7183"/>`,
};
type Shape = keyof typeof shapes;

/** What stands on each picture, by the name of its file. */
const pictures = new Map<string, Shape[]>([["corvel-devices", ["thermostat", "bulb", "plug", "valve"]]]);
// Each shape gives three names: "plug", "plug-2" and "plug-3" stand for one, two and three plugs.
// The offers point to pictures by such names, "valve-3" for example, so a size dropped here leaves
// them without one.
for (const shape of Object.keys(shapes) as Shape[]) {
  pictures.set(shape, [shape]);
  for (const size of [2, 3]) pictures.set(`${shape}-${size}`, Array<Shape>(size).fill(shape));
}

/**
 * Has to stay below the loop, since the spread copies the keys that exist at this moment.
 */
export const pictureNames = [...pictures.keys()];

export function drawPicture(name: string): string | undefined {
  const things = pictures.get(name);
  if (!things) return undefined;
  const width = things.length === 1 ? 120 : 76;
  // Centres the row in the 320 wide picture. One thing is 120 wide and starts at 100; four things
  // of 76 take 304 and start at 8. A fifth at 76 would need 380 and run over both edges.
  const start = (320 - things.length * width) / 2;
  // Shapes are drawn in a field of 100, so a width of 76 scales by 0.76, and 90 - 38 = 52 puts the
  // row's middle at half the height of 180.
  const drawn = things.map(
    (thing, place) =>
      `<g transform="translate(${start + place * width} ${90 - width / 2}) scale(${width / 100})">${shapes[thing]}</g>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" width="320" height="180">
<rect width="320" height="180" fill="#c9dfe8"/><path d="M0 128h320v52H0z" fill="#a9c6d2"/>${drawn.join("")}</svg>`;
}
