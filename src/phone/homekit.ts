import { askLine, hasLine } from "./line";
import { permissionService, permissionStatuses } from "./permissions";
import { withPhoneSheet } from "./phone-sheet";
import { isIos, phoneProfile } from "./profile";

/** One of the homes in the phone's Home app. */
export interface HomeKitHome {
  id: string;
  name: string;
  /** The one that the Home app opens with. */
  isPrimary: boolean;
}

/** The hub, as the Home app knows it. */
export interface HubAccessory {
  id: string;
  name: string;
}

/** Whether the phone has a Home app that this one can speak to. */
export const hasHomeKit = () => isIos() && hasLine();

/** The first iPhones to which a hub can be added with nothing but its code. */
const FIRST_IOS = 12;
export const isHomeKitSupported = () => isIos() && phoneProfile.get().version >= FIRST_IOS;

/** As long as a user would wait for an answer that the phone gives by itself. */
const LONGEST_ANSWER = 10_000;

async function ask(request: string): Promise<unknown> {
  const silence = new Promise<never>((_, reject) => {
    setTimeout(reject, LONGEST_ANSWER, new Error(`The Home app doesn't answer to ${request}`));
  });
  return Promise.race([askLine("homekit", { request }), silence]);
}

let homeId: string | undefined;

/** Takes as long as the user does. */
async function setUp(content: object = {}): Promise<void> {
  const isOver = askLine("homekit", { request: "addAndSetupAccessories", homeId, ...content });
  await withPhoneSheet(isOver, () => ask("cancel"));
}

// No browser reaches the phone's Home app, so only the simulated phone has this service.

/** The phone's Home app, which can control the devices of a hub without this app. */
export const CorvelHomeKit = {
  /** Looks the hub up, so that it can be removed later. */
  async initialize(): Promise<void> {
    await ask("initialize");
  },

  /** Asks the user, unless they have decided already. */
  checkIsPermissionGranted: async () =>
    (await permissionService().request("homeKit")) === permissionStatuses.GRANTED,
  isICloudAvailable: async () => (await ask("isICloudAvailable")) === true,

  /** There is at least one: the phone makes it for whoever has none. */
  getHomes: async () => (await ask("getHomes")) as HomeKitHome[],

  /** Says to which home the hub is added next. */
  selectHome(id: string): void {
    homeId = id;
  },

  /** Opens the phone's own set-up, which asks for the hub's code. Ends with it, whether the hub was added or not. */
  addAndSetupAccessories: () => setUp(),
  /** The same for a hub whose code the phone needn't ask for. */
  addAndSetupAccessoriesWithPayload: (setupPayload: string) => setUp({ setupPayload }),

  /** Nothing unless a hub was added. */
  getHubAccessory: async () => ((await ask("getHubAccessory")) as { accessory?: HubAccessory }).accessory,

  async unlinkHubAccessory(): Promise<void> {
    await ask("unlinkHubAccessory");
  },
};
