import { appState } from "./app-state";
import { steadyNow } from "./clock";
import { hasSiriShortcutCapability } from "./has-siri-shortcuts";
import { askLine } from "./line";
import { type PermissionStatus, permissionService, permissionStatuses } from "./permissions";
import { withPhoneSheet } from "./phone-sheet";

// An iPhone's voice assistant runs things by phrases that its user has recorded. It knows two kinds of shortcuts:
// interactions (CI), which are quick actions here, and user activities (NSUA), which open the app on a camera.

export const INSiriAuthorizationStatusMap = {
  notDetermined: 0,
  restricted: 1,
  denied: 2,
  authorized: 3,
} as const;
export const INSiriAuthorizationStatusStrings = Object.keys(INSiriAuthorizationStatusMap);

/** A quick action, as the assistant knows it. */
export interface Interaction {
  id: string;
  name: string;
}

/** A page of the app that the assistant can open. */
export interface UserActivity {
  activityType: string;
  title: string;
  userInfo: { id: string; name: string };
  keywords: readonly string[];
  persistentIdentifier: string;
  suggestedInvocationPhrase: string;
  isEligibleForSearch: boolean;
  isEligibleForPrediction: boolean;
  needsSave: boolean;
}

/** How the user has left the page on which a phrase is recorded. */
export interface EditResult {
  status: string;
}

/** What the assistant can be asked, and what it answers. */
interface RNSiriShortcutsAPI {
  suggestShortcuts(interactions: readonly Interaction[], activities: readonly UserActivity[]): unknown;
  donateCI(interaction: Interaction): unknown;
  /** Tells whether a quick action was done whose phrase was said. */
  endCI(id: string, isDone: boolean): unknown;
  getAllCIShortcuts(): { id: string; phrase: string }[];
  getAllNSUAShortcuts(): { id: string; activityType: string; phrase: string }[];
  editCIShortcut(interaction: Interaction): EditResult;
  hasCIShortcut(id: string): boolean;
  deleteCI(id: string): unknown;
  deleteAllCI(): unknown;
  donateNSUA(activity: UserActivity): unknown;
  deleteNSUA(id: string): unknown;
  deleteAllNSUA(): unknown;
  editNSUAShortcut(activity: UserActivity): EditResult;
}

const operation =
  <Name extends keyof RNSiriShortcutsAPI>(name: Name) =>
  async (...given: Parameters<RNSiriShortcutsAPI[Name]>) => {
    if (!hasSiriShortcutCapability()) throw new Error(`The phone has no ${name}`);
    return (await askLine("siriShortcuts", { request: name, given })) as ReturnType<RNSiriShortcutsAPI[Name]>;
  };

export const suggestShortcuts = operation("suggestShortcuts");
export const donateInteraction = operation("donateCI");
export const endInteraction = operation("endCI");
export const getAllCIShortcuts = operation("getAllCIShortcuts");
export const hasVoiceShortcut = operation("hasCIShortcut");
export const del = operation("deleteCI");
export const deleteAllCI = operation("deleteAllCI");
export const donateNSUA = operation("donateNSUA");
export const deleteNSUA = operation("deleteNSUA");
export const deleteAllNSUA = operation("deleteAllNSUA");

const readActivities = operation("getAllNSUAShortcuts");
export async function getAllNSUAShortcuts() {
  try {
    return await readActivities();
  } catch (cause) {
    throw new Error("Failed to get voice shortcuts", { cause });
  }
}

/** Opens the phone's page for a phrase, and answers once the user has left it. */
const edit =
  <Name extends "editCIShortcut" | "editNSUAShortcut">(name: Name) =>
  (...given: Parameters<RNSiriShortcutsAPI[Name]>): Promise<EditResult> =>
    withPhoneSheet(operation(name)(...given), () => askLine("siriShortcuts", { request: "cancelEdit" }));

export const editVoiceShortcut = edit("editCIShortcut");
export const presentShortcut = edit("editNSUAShortcut");

const { notDetermined, restricted, denied, authorized } = INSiriAuthorizationStatusMap;
const authorizations: Record<PermissionStatus, number> = {
  [permissionStatuses.GRANTED]: authorized,
  [permissionStatuses.LIMITED]: authorized,
  [permissionStatuses.DENIED]: notDetermined,
  [permissionStatuses.BLOCKED]: denied,
  [permissionStatuses.UNAVAILABLE]: restricted,
};

export async function siriAuthorizationStatus(): Promise<number> {
  return authorizations[await permissionService().check("siri")];
}

/** Asks the user, unless they have decided already. Answers nothing on phones without the assistant. */
export async function requestSiriAuthorization(): Promise<number | undefined> {
  if (!hasSiriShortcutCapability()) return undefined;
  // While the app doesn't show, nobody could answer.
  if (appState.get() === "background") return siriAuthorizationStatus();
  return authorizations[await permissionService().request("siri")];
}

export const isSiriAuthorised = async () => (await requestSiriAuthorization()) === authorized;

export interface Launch {
  userInfo?: { id?: unknown };
  activityType: string;
}
/** It may have to wait for its user. */
export type DatedLaunch = Launch & { saidAt: number };
type LaunchListener = (launch: DatedLaunch) => void;

let listeners: readonly LaunchListener[] = [];
/** A phrase can start the app, or come while nobody is signed in. */
let missed: readonly DatedLaunch[] = [];

/** Tells of phrases that open the app on something. */
export const SiriShortcutsEvent = {
  addListener(_event: "SiriShortcutListener", listener: LaunchListener): () => void {
    listeners = [...listeners, listener];
    const launches = missed;
    missed = [];
    for (const launch of launches) listener(launch);
    return () => {
      listeners = listeners.filter((other) => other !== listener);
    };
  },

  /** The phone's own call. */
  emit(_event: "SiriShortcutListener", said: Launch): void {
    const launch = { ...said, saidAt: steadyNow() };
    // Of several only the last one is still wanted by then.
    if (listeners.length === 0) missed = [launch];
    for (const listener of listeners) listener(launch);
  },
};
