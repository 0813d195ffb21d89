import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

const { actions, actionsCanvas, actionsCanvasCreate } = screenIds;

/** Leaves the editor of an automation, and goes back to the list where that is open. */
export async function goToActions(): Promise<void> {
  if (corvelNavigate.openModals.length > 0) await corvelNavigate.dismissModal();
  const { currentScreenId, isScreenInStack } = corvelNavigate;
  if (currentScreenId === actions) return;
  if (isScreenInStack(actions)) await corvelNavigate.popTo(actions);
  else {
    // A page of its own may lie over the editor.
    const editor = [actionsCanvas, actionsCanvasCreate].find(isScreenInStack);
    if (editor) await corvelNavigate.pop(editor);
  }
}
