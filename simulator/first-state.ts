import type { Device } from "./device";
import { everyKindOfDevice } from "./families";

/** What a user is in a home. A guest sees it and changes nothing. */
type UserType = "OWNER" | "PARTNER" | "FAMILY" | "GUEST";

export interface Account {
  id: string;
  email: string;
  firstName: string;
  lastName: string;
  locale: string;
  /** What the user is in each home, by the home's id. */
  homes: Record<string, UserType>;
  /** What the app keeps with the account, by name. */
  attributes: Map<string, unknown>;
}

export interface Home {
  id: string;
  name: string;
  location: { country: string; latitude: number; longitude: number; timeZone: string };
  hubId?: string;
  devices: Device[];
}

export const PASSWORD = "simulated-home";

const account = (
  name: string,
  firstName: string,
  lastName: string,
  homes: Account["homes"],
  locale = "en-GB",
): Account => ({
  id: `user-${name}`,
  email: `${name}@example.com`,
  firstName,
  lastName,
  locale,
  homes,
  attributes: new Map(),
});

export const firstAccounts = (): Account[] => [
  account("owner", "Olivia", "Marsh", { "elm-road": "OWNER" }),
  account("guest", "George", "Finch", { "elm-road": "GUEST" }),
  account("sms", "Sara", "Marsh", { "elm-road": "PARTNER" }),
  account("authenticator", "Adam", "Marsh", { "elm-road": "FAMILY" }),
  account("code", "Clara", "Marsh", { "elm-road": "FAMILY" }),
  account("italy", "Ilaria", "Conti", { "via-verdi": "OWNER" }, "it-IT"),
  account("new", "Noah", "Reed", { "mill-lane": "OWNER" }),
];

const LONDON = { country: "GB", latitude: 51.5, longitude: -0.1, timeZone: "Europe/London" };

const ELM_ROAD_HUB = "elm-road-hub";

export const homes: Home[] = [
  {
    id: "elm-road",
    name: "Elm Road",
    location: LONDON,
    hubId: ELM_ROAD_HUB,
    devices: everyKindOfDevice(ELM_ROAD_HUB),
  },
  {
    id: "via-verdi",
    name: "Via Verdi",
    location: { country: "IT", latitude: 45.5, longitude: 9.2, timeZone: "Europe/Rome" },
    devices: [],
  },
  { id: "mill-lane", name: "Mill Lane", location: LONDON, devices: [] },
];
