import { corvelNavigate } from "./corvel-navigate";
import type { ScreenId } from "./screen-ids";
import type { PropsOf } from "./screen-props";

/** Opens a screen, or goes back to it where it is open already. It gets its new props before it comes into view. */
export async function leadTo<Id extends ScreenId>(screen: Id, props: PropsOf<Id>): Promise<void> {
  if (!corvelNavigate.isScreenInStack(screen)) return corvelNavigate.push(screen, props);
  await corvelNavigate.updateProps(screen, props);
  await corvelNavigate.popTo(screen);
}
