import type { ReactElement } from "react";
import type { Identity } from "@/api/troubleshooting";
import type { PlainScreen } from "@/navigation/screen-props";
import { now } from "@/phone/clock";
import type { PictureRequest } from "@/phone/pictures";
import type { MessageDescriptor } from "@/texts/messages";

/** A message of the app, or a text that the platform has sent. */
export type ChatText = MessageDescriptor | string;
/** The address of a picture, or a drawing. */
export type ChatPicture = string | PictureRequest | ReactElement;

/** What can be answered to an item. */
export interface ChatAnswer {
  message: ChatText;
  /** What a screen reader says in its place. */
  a11yMessage?: ChatText;
  /** What the journey is told. Without it the answer is only noted. */
  transition?: string;
  /** Stands over the message. */
  image?: ChatPicture;
  imageWidth?: number;
  /** Stands in place of the message. */
  icon?: "THUMB_UP" | "THUMB_DOWN";
  /** Of a light on the device: its colour and outline, or the colour in which it flashes. */
  color?: string;
  border?: string;
  flashingColor?: string;
  slowFlashingColor?: string;
  /** Spins until the next item comes. */
  displaySpinnerUponTap?: boolean;
  trackingActionId?: string;
}

/** A hint beside the texts of an item. What a press opens follows from its fields. */
export interface ChatTooltip {
  description?: ChatText;
  route?: PlainScreen;
  /** A page within the app, and one outside of it. */
  url?: string;
  externalurl?: string;
  image?: ChatPicture;
  /** Drawn as high as it is. */
  isLargeImage?: boolean;
  /** Text and picture stand one under the other. */
  isImageInline?: boolean;
  /** The preview is as wide as the screen. */
  isFullScreen?: boolean;
  /** A JPEG picture. */
  base64Image?: string;
  /** The address of a video, and its still picture: a name, or a JPEG picture. */
  video?: string;
  thumb?: string;
  isTipLabelVisible?: boolean;
  tipLabel?: ChatText;
}

/** A step of a journey as its chat shows it. */
export interface ChatItem {
  id?: Identity;
  headerText?: MessageDescriptor;
  text?: ChatText | readonly ChatText[];
  tooltip?: ChatTooltip;
  answers?: readonly ChatAnswer[];
  /** The place of the chosen answer. */
  answer?: number;
  /** When it was chosen. */
  timestamp?: string;
  /** What the user has typed. */
  userDefined?: string;
  /** The state that it belongs to. When the journey comes back to the last item, it asks once more in its place. */
  value?: string;
  /** The user has seen it before, so it is there at once. */
  isKnown?: boolean;
  /** Shows how much of a wait is over. */
  showProgress?: boolean;
  /** The answers stand one under the other. */
  listAnswers?: boolean;
  imageContainerWidth?: number;
  /** Can be answered while the chat is closed. */
  alwaysEnabled?: boolean;
  showRedoButton?: boolean;
}

export type ChatList = readonly ChatItem[];

/** A fresh item for a step of a journey; nothing for a step that says nothing. */
export const getMetadataFromMachineState = ({ meta }: { meta?: unknown }): ChatItem | null =>
  meta ? { ...(meta as ChatItem) } : null;

/** What begins when the journey enters a step. */
export function withItem(list: ChatList, item: ChatItem): ChatList {
  const isAskedAgain = item.value !== undefined && list.at(-1)?.value === item.value;
  return isAskedAgain ? [...list.slice(0, -1), { ...item, isKnown: true }] : [...list, item];
}

/** Notes the answer to the last item. */
export function withAnswer(list: ChatList, answer: number): ChatList {
  const last = list.at(-1);
  if (!last || !(answer >= 0)) return list;
  return [...list.slice(0, -1), { ...last, answer, timestamp: new Date(now()).toISOString() }];
}

/** The place of the newest item that has an answer; -1 without any. */
export const findLastAnswered = (list: ChatList) => list.findLastIndex(({ answer }) => answer !== undefined);
