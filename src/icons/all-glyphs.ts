import { account } from "./artwork/account";
import { arrows } from "./artwork/arrows";
import { cameras } from "./artwork/cameras";
import { controls } from "./artwork/controls";
import { devices } from "./artwork/devices";
import { energy } from "./artwork/energy";
import { firstScreens } from "./artwork/first-screens";
import { heating } from "./artwork/heating";
import { rooms } from "./artwork/rooms";
import { security } from "./artwork/security";
import { addGlyphs } from "./glyphs";
import { LockClosedRedDot, UserProfileRedDot } from "./red-dot";

/** Every glyph by its name. Importing this file gives `Icon` all of them at once. */
export const allGlyphs = {
  ...firstScreens,
  ...account,
  ...arrows,
  ...cameras,
  ...controls,
  ...devices,
  ...energy,
  ...heating,
  ...rooms,
  ...security,
  LockClosedRedDot,
  UserProfileRedDot,
};

addGlyphs(allGlyphs);
