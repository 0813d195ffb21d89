import { randomUUID } from "node:crypto";
import { type HomeRequestName, homeRequests } from "@/api/home-paths";
import type { Circle } from "@/api/home-service";
import { HOME_EDIT_SECURITY_MODES, HOME_EDIT_SOS } from "@/api/rights";
import { hasRight } from "./account-services";
import { channelsKey } from "./alarm/people";
import { type Account, type Home, isUserType, type UserType } from "./first-state";
import { Answer, type HomeRequest, Refusal, type Routes } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";
import { createToken, readToken } from "./tokens";

const PICTURE_ADDRESS_SECONDS = 300;

/** What each request finds: who asks, in which home, and what else the request says. */
interface Call extends HomeRequest {
  account: Account;
  home: Home;
  values: Record<string, unknown>;
}

/** What a user with the run of the house may do, and what is open to everybody in it. */
const OPEN: HomeRequestName[] = [
  "leaveHome",
  "fetchCircles",
  "getUserAccess",
  "getHomeDetails",
  "getHomeProfile",
  "getNotificationSettings",
  "getHomeNotifierSettings",
];

/** What takes the right to change the alarm, and no more. */
const OF_ALARM: HomeRequestName[] = ["updateCircles", "saveNotificationSettings", "saveHomeNotifierSettings"];

/** Whom an SOS is told to, the managers of the home decide alone. */
function mayChangeAlarm(account: Account, homeId: string, { homeMode }: Call["values"]) {
  const right = String(homeMode).toLowerCase() === "sos" ? HOME_EDIT_SOS : HOME_EDIT_SECURITY_MODES;
  return hasRight(account, homeId, right);
}

/** The home service: names, pictures and people of the homes. */
export function homeServiceRoutes(simulated: SimulatedHome): SessionRoutes {
  const usersOf = (home: Home, ...types: UserType[]) =>
    simulated.accounts.filter((account) => {
      const type = account.homes[home.id];
      return type && (types.length === 0 || types.includes(type));
    });
  const idsOf = (home: Home, ...types: UserType[]) => usersOf(home, ...types).map(({ id }) => id);

  function findHome({ params }: HomeRequest, account: Account): Home {
    const home = simulated.homes.find(({ id, invitations }) =>
      params.homeId
        ? id === params.homeId
        : invitations.some((invitation) => invitation.id === params.inviteId),
    );
    if (!home || !account.homes[home.id]) throw new Refusal(404, "NOT_FOUND");
    return home;
  }

  function takeOut({ home, params: { userId = "" } }: Call): void {
    const person = usersOf(home).find(({ id }) => id === userId);
    if (person) delete person.homes[home.id];
    home.externalUsers = home.externalUsers.filter(({ id }) => id !== userId);
    delete home.pins[userId];
    for (const circle of Object.values(home.circles).flat()) {
      circle.users = circle.users.filter((id) => id !== userId);
    }
  }

  function setPin(home: Home, userId: string, pin: unknown): void {
    if (!/^\d{4}$/.test(String(pin))) throw new Refusal(400, "MALFORMED_REQUEST");
    const isTaken = Object.entries(home.pins).some(([id, other]) => other === pin && id !== userId);
    if (isTaken) throw new Refusal(409, "CONFLICT");
    home.pins[userId] = String(pin);
  }

  const answers: Record<HomeRequestName, (call: Call) => unknown> = {
    renameHome({ home, values }) {
      if (typeof values.name !== "string" || !values.name.trim()) throw new Refusal(400, "MALFORMED_REQUEST");
      home.name = values.name;
      return { name: home.name };
    },
    leaveHome: (call) => {
      if (call.params.userId !== call.account.id) throw new Refusal(403, "FORBIDDEN");
      takeOut(call);
    },
    removeUser: takeOut,

    fetchCircles: ({ home }) => home.circles,
    updateCircles({ home, values }) {
      const mode = String(values.homeMode).toLowerCase();
      if (!home.circles[mode]) throw new Refusal(400, "MALFORMED_REQUEST");
      home.circles[mode] = values.circles as Circle[];
    },

    getHomeDetails({ home }) {
      const everybody = usersOf(home);
      return {
        invitations: home.invitations.map(({ id, ...invitation }) => ({
          ...{ invitationId: id, accepted: false, revoked: false, expired: false },
          ...invitation,
        })),
        multiUsers: everybody.map(({ id, firstName }) => ({
          ...{ uuid: id, fname: firstName },
          ...{ profileUrl: "", profileEtag: "", homeUserUrl: "", homeUserEtag: "" },
        })),
        owners: idsOf(home, "OWNER"),
        secondaryUsers: [
          ...idsOf(home, "PARTNER", "FAMILY", "GUEST"),
          ...home.externalUsers.map(({ id }) => id),
        ],
        homeUsers: {
          OWNER: idsOf(home, "OWNER"),
          PARTNER: idsOf(home, "PARTNER"),
          FAMILY: idsOf(home, "FAMILY"),
          GUEST: [...idsOf(home, "GUEST"), ...home.externalUsers.map(({ id }) => id)],
        },
        userNicknames: Object.fromEntries(home.externalUsers.map(({ id, nickname }) => [id, nickname])),
      };
    },
    getUserAccess: ({ home }) => ({ users: idsOf(home), pins: home.pins }),
    setPinForUser({ home, params: { userId = "" }, values }) {
      const isThere = [...usersOf(home), ...home.externalUsers].some(({ id }) => id === userId);
      if (!isThere) throw new Refusal(404, "NOT_FOUND");
      setPin(home, userId, values.pinText);
    },
    updatePermissions({ home, values }) {
      const person = usersOf(home).find(({ id }) => id === values.secondaryUserId);
      if (!person) throw new Refusal(404, "NOT_FOUND");
      if (!isUserType(values.userType)) throw new Refusal(400, "MALFORMED_REQUEST");
      person.homes[home.id] = values.userType;
    },
    inviteUserToHome({ home, values }) {
      const id = randomUUID();
      if (values.pinText) setPin(home, id, values.pinText);
      home.invitations.push({
        id,
        recipient: String(values.recipient),
        userType: String(values.userType),
      });
      return { token: id };
    },
    revokeInvite({ home, params: { inviteId = "" } }) {
      home.invitations = home.invitations.filter(({ id }) => id !== inviteId);
      // The PIN that came with it opens nothing any more, and somebody else may have it.
      delete home.pins[inviteId];
      return { id: inviteId };
    },
    addExternalUser({ home, values }) {
      const { pinText, nickname, email, mobile, schedule } = values as Record<string, string | undefined>;
      const id = randomUUID();
      setPin(home, id, pinText);
      home.externalUsers.push({ id, nickname: nickname ?? "", email, mobile, schedule });
    },

    getHomeProfile: ({ home }) => ({ profile: home.profile }),
    updateHomeProfile({ home, values }) {
      home.profile = values;
    },

    getHomePictureUploadUrl({ home, headers }) {
      const token = createToken("picture", { sub: home.id }, PICTURE_ADDRESS_SECONDS);
      return { url: `http://${headers.host}/pictures/${home.id}?signature=${token}` };
    },
    deleteHomePicture({ home }) {
      home.picture = undefined;
    },

    getNotificationSettings: ({ home, account }) => ({
      notificationChannels: simulated.choices.get(channelsKey(home.id, account.id)) ?? ["PUSH"],
    }),
    saveNotificationSettings({ home, account, values }) {
      simulated.choices.set(channelsKey(home.id, account.id), values.notificationChannels);
    },
    getHomeNotifierSettings: ({ home, params: { messageType } }) => ({
      Channels: simulated.choices.get(`${home.id} ${messageType}`) ?? ["NONE"],
    }),
    saveHomeNotifierSettings({ home, params: { messageType }, values }) {
      simulated.choices.set(`${home.id} ${messageType}`, values.channels);
    },
  };

  const toRoute = (name: HomeRequestName): [string, SessionRoutes[string]] => [
    homeRequests[name].replace(" ", " /homes/"),
    (account, request) => {
      const home = findHome(request, account);
      const isManager = ["OWNER", "PARTNER"].includes(account.homes[home.id] ?? "");
      const values = (request.body ?? {}) as Call["values"];
      const isAllowed = OF_ALARM.includes(name)
        ? mayChangeAlarm(account, home.id, values)
        : isManager || OPEN.includes(name);
      if (!isAllowed) throw new Refusal(403, "FORBIDDEN");
      return answers[name]({ ...request, account, home, values });
    },
  ];
  return Object.fromEntries((Object.keys(homeRequests) as HomeRequestName[]).map(toRoute));
}

/** The store for home pictures. A signed address takes one, and gives it back as long as the signature holds. */
export function pictureRoutes(simulated: SimulatedHome): Routes {
  const findHome = (homeId?: string) => simulated.homes.find(({ id }) => id === homeId);
  const read = ({ picture }: Home = {} as Home) => {
    if (!picture) throw new Refusal(404, "NOT_FOUND");
    return new Answer(picture.bytes, { "Content-Type": "image/jpeg", etag: picture.etag });
  };
  const checkSignature = ({ params, query }: HomeRequest) => {
    const isSigned = readToken("picture", query.get("signature") ?? "")?.sub === params.homeId;
    if (!isSigned) throw new Refusal(403, "FORBIDDEN");
  };
  return {
    "PUT /pictures/:homeId"(request) {
      checkSignature(request);
      const home = findHome(request.params.homeId);
      if (!home || !Buffer.isBuffer(request.body)) throw new Refusal(400, "MALFORMED_REQUEST");
      home.picture = { bytes: request.body, etag: randomUUID() };
    },
    "GET /pictures/:homeId"(request) {
      checkSignature(request);
      return read(findHome(request.params.homeId));
    },
    // Nobody can guess the etag, so this address needs no signature.
    "GET /pictures/:homeId/:etag"({ params }) {
      const home = findHome(params.homeId);
      return read(home?.picture?.etag === params.etag ? home : undefined);
    },
  };
}
