import { corvelNavigate } from "./corvel-navigate";
import type { ScreenId } from "./screen-ids";

/** Opens a screen, or goes back to it where it is open already. It gets its new props before it comes into view. */
export async function leadTo(screen: ScreenId, props: Record<string, unknown>): Promise<void> {
  if (!corvelNavigate.isScreenInStack(screen)) return corvelNavigate.push(screen, props);
  await corvelNavigate.updateProps(screen, props);
  await corvelNavigate.popTo(screen);
}
