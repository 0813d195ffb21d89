import { readValue, writeValue } from "./database";
import { showDialog } from "./dialogs";
import { askLine, hasLine } from "./line";
import { inPhoneLanguage, isIos, phoneProfile } from "./profile";

const english = {
  /** What the phone's user decides on for each app. */
  names: {
    phoneState: "Phone calls",
    photoLibrary: "Photos",
    microphone: "Microphone",
    camera: "Camera",
    location: "Location",
    backgroundLocation: "Location at all times",
    notifications: "Notifications",
    nearbyDevices: "Nearby devices",
    bluetooth: "Bluetooth",
    siri: "Siri",
    homeKit: "HomeKit",
  },
  question: "Allow Corvel to use",
  allow: "Allow",
  refuse: "Don't allow",
  allowed: "allowed",
  refused: "not allowed",
  settings: "Settings: Corvel",
  done: "Done",
  permissions: "Permissions",
  askBrowser: "Your browser's settings for this page say what it may use.",
};
export type PermissionName = keyof typeof english.names;

const italian: typeof english = {
  names: {
    phoneState: "Telefonate",
    photoLibrary: "Foto",
    microphone: "Microfono",
    camera: "Fotocamera",
    location: "Posizione",
    backgroundLocation: "Posizione in ogni momento",
    notifications: "Notifiche",
    nearbyDevices: "Dispositivi nelle vicinanze",
    bluetooth: "Bluetooth",
    siri: "Siri",
    homeKit: "HomeKit",
  },
  question: "Consentire a Corvel di usare",
  allow: "Consenti",
  refuse: "Non consentire",
  allowed: "consentito",
  refused: "non consentito",
  settings: "Impostazioni: Corvel",
  done: "Fine",
  permissions: "Autorizzazioni",
  askBrowser: "Le impostazioni del browser per questa pagina dicono che cosa può usare.",
};

const texts = () => inPhoneLanguage({ en: english, it: italian });

export const permissionStatuses = {
  GRANTED: "granted",
  /** The user may still be asked. */
  DENIED: "denied",
  /** Refused for good: only the phone's settings can change it. */
  BLOCKED: "blocked",
  UNAVAILABLE: "unavailable",
  LIMITED: "limited",
} as const;
export type PermissionStatus = (typeof permissionStatuses)[keyof typeof permissionStatuses];

export interface PermissionService {
  check: (name: PermissionName) => Promise<PermissionStatus>;
  request: (name: PermissionName) => Promise<PermissionStatus>;
  /** Opens the app's page of the phone's settings. */
  openSettings(): Promise<void>;
}

const { GRANTED, DENIED, BLOCKED, UNAVAILABLE } = permissionStatuses;

/** What browsers protect themselves, and how they are made to ask. */
const browserPermissions: Partial<
  Record<PermissionName, { name: string; ask: () => Promise<unknown> | undefined }>
> = {
  microphone: { name: "microphone", ask: () => askForMedia({ audio: true }) },
  camera: { name: "camera", ask: () => askForMedia({ video: true }) },
  location: {
    name: "geolocation",
    ask: () => new Promise((resolve, reject) => navigator.geolocation?.getCurrentPosition(resolve, reject)),
  },
};

async function askForMedia(wanted: MediaStreamConstraints): Promise<void> {
  const stream = await navigator.mediaDevices.getUserMedia(wanted);
  for (const track of stream.getTracks()) track.stop();
}

const fromBrowser: Record<string, PermissionStatus> = { granted: GRANTED, prompt: DENIED, denied: BLOCKED };

const answers: Record<NotificationPermission, PermissionStatus> = {
  granted: GRANTED,
  default: DENIED,
  denied: BLOCKED,
};

/** An iPhone has notifications only for an app on its home screen. */
const checkNotifications = () => ("Notification" in window ? answers[Notification.permission] : UNAVAILABLE);

/** Browsers let a page ask only after a press, and many never again after a refusal. So the app asks first. */
async function askForNotifications(): Promise<void> {
  if (checkNotifications() !== DENIED) return;
  const { question, names, refuse, allow } = texts();
  const title = `${question}: ${names.notifications}?`;
  if ((await showDialog({ title, buttons: [refuse, allow] })) === 1) await Notification.requestPermission();
}

/** The simulated home does for the phones on its line what no browser does, and says where they are. */
const ofSimulatedHome: readonly PermissionName[] = ["location", "backgroundLocation", "siri", "homeKit"];
/** No browser watches where it is while the app is closed, nor has it a voice assistant or a Home app. */
const ofNoBrowser = ofSimulatedHome.slice(1);
const isOfSimulatedHome = (name: PermissionName) => hasLine() && ofSimulatedHome.includes(name);

/** The phone that the browser runs on. What the browser doesn't protect needs no permission. */
const browserPhone: PermissionService = {
  async check(name) {
    if (isOfSimulatedHome(name)) return simulatedPhone.check(name);
    if (ofNoBrowser.includes(name)) return UNAVAILABLE;
    // The simulated home sends its notifications over the line, past the browser.
    if (name === "notifications" && !hasLine()) return checkNotifications();
    const permission = browserPermissions[name];
    if (!permission) return GRANTED;
    try {
      const { state } = await navigator.permissions.query({
        name: permission.name as PermissionName as never,
      });
      return fromBrowser[state] ?? UNAVAILABLE;
    } catch {
      return UNAVAILABLE;
    }
  },
  async request(name) {
    if (isOfSimulatedHome(name)) return simulatedPhone.request(name);
    if (name === "notifications" && !hasLine()) await askForNotifications();
    try {
      await browserPermissions[name]?.ask();
    } catch {
      // The status says what the user has answered.
    }
    return browserPhone.check(name);
  },
  async openSettings() {
    const names = ofSimulatedHome.filter(belongsToPhone);
    if (hasLine()) await openSimulatedSettings(names, texts().askBrowser);
    else await showDialog({ title: texts().permissions, message: texts().askBrowser });
  },
};

const KEY = "permissions";
type Answers = Partial<Record<PermissionName, PermissionStatus>>;
/** Android asks once for searching and connecting together, an iPhone for Bluetooth as such. */
const belongsToPhone = (name: PermissionName) =>
  !(isIos() ? ["nearbyDevices"] : ["bluetooth", "siri", "homeKit"]).includes(name);
const readAnswers = async () => ((await readValue("phone", KEY)) ?? {}) as Answers;

/** These services of the phone keep the answer about themselves, and let the user change it. */
const keepers: Partial<Record<PermissionName, string>> = { siri: "siriShortcuts", homeKit: "homekit" };

async function tellKeeper(service: string, ...given: PermissionStatus[]) {
  const answer = await askLine(service, { request: "permission", given });
  return (answer as { status?: PermissionStatus }).status;
}

async function recall(name: PermissionName): Promise<PermissionStatus | undefined> {
  const keeper = keepers[name];
  return keeper ? tellKeeper(keeper) : (await readAnswers())[name];
}

async function remember(name: PermissionName, status: PermissionStatus): Promise<PermissionStatus> {
  const keeper = keepers[name];
  if (keeper) await tellKeeper(keeper, status);
  else await writeValue("phone", KEY, { ...(await readAnswers()), [name]: status });
  return status;
}

async function openSimulatedSettings(names: readonly PermissionName[], message?: string): Promise<void> {
  const { allowed, refused, settings, done, ...words } = texts();
  while (true) {
    const answers = await Promise.all(names.map(recall));
    const buttons = names.map(
      (name, place) => `${words.names[name]}: ${answers[place] === GRANTED ? allowed : refused}`,
    );
    const pressed = await showDialog({ title: settings, message, buttons: [...buttons, done] });
    const name = names[pressed];
    if (!name) return;
    await remember(name, answers[pressed] === GRANTED ? BLOCKED : GRANTED);
  }
}

/** A phone chosen in the address asks as that phone does, and remembers the answers. */
const simulatedPhone: PermissionService = {
  check: async (name) => (await recall(name)) ?? DENIED,
  async request(name) {
    const known = await recall(name);
    const status = known ?? DENIED;
    if (status !== DENIED) return status;
    const { question, names, refuse, allow } = texts();
    const answer = await showDialog({ title: `${question}: ${names[name]}?`, buttons: [refuse, allow] });
    if (answer === 1) return remember(name, GRANTED);
    // An iPhone asks once, an Android phone twice.
    return remember(name, isIos() || known ? BLOCKED : DENIED);
  },
  openSettings: () =>
    openSimulatedSettings((Object.keys(texts().names) as PermissionName[]).filter(belongsToPhone)),
};

export const permissionService = (): PermissionService =>
  phoneProfile.get().isSimulated ? simulatedPhone : browserPhone;
