/*
 * Chooses the words for removing a device, zone or group: the button, the noun, and the paragraphs
 * that explain the loss. A removal is first reduced to a category and a type, and the wording
 * follows from those. The checks run from special to general, and the first match wins, so their
 * order matters. Only descriptors are returned, with their values filled in; the caller turns them
 * into text, except for the noun inside the general body, which is formatted here.
 */
import { typeNames } from "@/nodes/profile";
import { categories } from "@/nodes/vocabulary";
import { isProductUsedInAction } from "@/state/automations/selectors";
import { getDeviceCategory, getIsHueDevice } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getIsGroupForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { getName, getType } from "./selectors";

/**
 * The names in braces have to match the keys of the values that are attached later: type and name
 * for the general body, name alone for that of a group.
 */
export const removalMessages = defineMessages({
  deleteHue: { id: "device-removal.hue", defaultMessage: "Remove Philips Hue" },
  deleteZone: { id: "device-removal.zone", defaultMessage: "Remove zone" },
  deleteGroup: { id: "device-removal.group", defaultMessage: "Remove group" },
  removeFromAccount: { id: "device-removal.device", defaultMessage: "Remove from account" },
  zone: { id: "device-removal.kind.zone", defaultMessage: "zone" },
  group: { id: "device-removal.kind.group", defaultMessage: "group" },
  device: { id: "device-removal.kind.device", defaultMessage: "device" },
  deleteBody: {
    id: "device-removal.body",
    defaultMessage:
      'This removes the {type} "{name}" from your account. To use it again, you\'ll have to set it up anew.',
  },
  deleteGroupBody: {
    id: "device-removal.group-body",
    defaultMessage: 'This removes the group "{name}". Its devices stay in your home.',
  },
  deleteHueBridge: {
    id: "device-removal.hue-bridge-body",
    defaultMessage: "This removes your Philips Hue bridge and all of its lights from your account.",
  },
  deleteHueBulb: {
    id: "device-removal.hue-bulb-body",
    defaultMessage:
      "Philips Hue lights can't be removed one by one. This removes the bridge and all of its lights from your account.",
  },
  deleteEnergyDisplay: {
    id: "device-removal.energy-display-body",
    defaultMessage: "This removes your energy display and its meters from your account.",
  },
  deleteActionsTitle: { id: "device-removal.actions-title", defaultMessage: "Used in your actions" },
  deleteActionsCopy: {
    id: "device-removal.actions-body",
    defaultMessage: "Some of your actions use this device. They will no longer work as before.",
  },
  cameraDeleteBody: {
    id: "device-removal.camera-body",
    defaultMessage: "This removes the camera from your account. It stops recording at once.",
  },
  cameraDeleteWarningTitle: {
    id: "device-removal.camera-warning-title",
    defaultMessage: "Your recordings go, too",
  },
  cameraDeleteWarningBody: {
    id: "device-removal.camera-warning-body",
    defaultMessage: "Download what you want to keep before you remove the camera.",
  },
  deleteConfirmationDevice: {
    id: "device-removal.confirmation",
    defaultMessage: "Are you sure that you want to remove it?",
  },
  cancelPopUp: { id: "device-removal.cancel", defaultMessage: "Cancel" },
  removeDeviceTitle: { id: "device-removal.confirm", defaultMessage: "Remove" },
});
const messages = removalMessages;

/**
 * Stands in for the type of anything that is a product group, so that the maps below need only
 * compare types.
 */
export const GROUP = typeNames.PRODUCT_GROUP;

interface Kind {
  category: string;
  type: string;
  /** Whether the home has several heating zones. */
  multizone?: boolean;
}

/** What the button of a removal says. */
export function categoryToDeleteTextMap({ category, type, multizone }: Kind): MessageDescriptor {
  // Comes first, so a Hue item gets this label even if it is a group.
  if (category === categories.HUE) return messages.deleteHue;
  // In a home with one zone this is passed over, and a zone's device reads "Remove from account"
  // like others.
  if (multizone && category === categories.ZONE) return messages.deleteZone;
  return type === GROUP ? messages.deleteGroup : messages.removeFromAccount;
}

/** What a removal calls the thing that goes. */
export function deleteTypeMap({ category, type, multizone }: Kind): MessageDescriptor {
  // There is no word for Hue here: such an item is called a group or a device by its type.
  if (multizone && category === categories.ZONE) return messages.zone;
  return type === GROUP ? messages.group : messages.device;
}

interface ById {
  id: string;
}

export function getRemovalKind(state: RootState, { id }: ById): Kind {
  // Being a group outranks the type in the state.
  const type = getIsGroupForProduct(state, { id }) ? GROUP : getType(state, { id });
  // The multizone field stays unset, so a caller that wants the wording for zones has to add it.
  return { category: getDeviceCategory(state, { id }), type };
}

/**
 * Without a title, the text stands alone.
 */
interface Paragraph {
  title?: MessageDescriptor;
  text: MessageDescriptor;
}

/**
 * Picks one body text for everything but cameras, which are handled before this is called.
 */
function describeLoss(state: RootState, { id }: ById): MessageDescriptor {
  const kind = getRemovalKind(state, { id });
  // The name belongs to the linked device, while the kind and the Hue check go by the id as given.
  const name = getName(state, { id: getLinkedDeviceId(state, { id }) });
  // Before the wider Hue check, so that a bridge gets its own text even if that check holds for it
  // too.
  if (kind.type === typeNames.HUE_BRIDGE) return messages.deleteHueBridge;
  // Before the group check as well: a group that counts as Hue is told that the bridge goes, not
  // that its devices stay.
  if (getIsHueDevice(state, { id })) return messages.deleteHueBulb;
  if (kind.type === typeNames.CAD) return messages.deleteEnergyDisplay;
  if (kind.type === GROUP) return { ...messages.deleteGroupBody, values: { name } };
  // The noun has to be formatted first, since a placeholder takes words and not a descriptor. For
  // a device named "Lamp" the text begins: This removes the device "Lamp" from your account.
  return { ...messages.deleteBody, values: { name, type: formatMessage(deleteTypeMap(kind)) } };
}

/** What goes with a device, and what will miss it. */
export function getRemovalTexts(state: RootState, props: ById): Paragraph[] {
  // Cameras return early with two fixed paragraphs, the second about recordings, so neither the
  // loss nor the use in actions is looked up.
  if (getType(state, props) === typeNames.CORVEL_CAMERA) {
    const { cameraDeleteBody, cameraDeleteWarningTitle: title, cameraDeleteWarningBody: text } = messages;
    return [{ text: cameraDeleteBody }, { title, text }];
  }
  const warning = { title: messages.deleteActionsTitle, text: messages.deleteActionsCopy };
  // The loss comes first and is always there; the warning is added only if an action uses the
  // product, so the result has one or two paragraphs and is never empty.
  return [{ text: describeLoss(state, props) }, ...(isProductUsedInAction(state, props) ? [warning] : [])];
}
