/*
 * Answers the app's requests about homes and their people, and stores their pictures. A home
 * request passes through toRoute, which finds the home, checks what the account may do there and
 * hands both to the matching answer; adding a home skips this, as there is no home to check yet.
 * The answers change the shared accounts and homes of the simulation directly, so the next request
 * sees the result. Pictures take two steps: an answer here signs an upload address, and the
 * picture routes check that signature before they store the bytes with the owner.
 */
import { randomUUID } from "node:crypto";
import { type HomeRequestName, homeRequests } from "@/api/home-paths";
import type { Circle } from "@/api/home-service";
import { HOME_EDIT_SECURITY_MODES, HOME_EDIT_SOS, HOME_MANAGE_USER_PIN } from "@/api/rights";
import type { PinSchedule } from "@/nodes/alarm/security-state";
import { hasRight } from "./account-services";
import { channelsKey } from "./alarm/people";
import { keypadPins } from "./alarm/pins";
import {
  type Account,
  type Home,
  home as homeNamed,
  isUserType,
  type Picture,
  type UserType,
} from "./first-state";
import { hasExpired } from "./invitations";
import { Answer, type HomeRequest, Refusal, type Routes } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";
import { createToken, readToken } from "./tokens";

const PICTURE_ADDRESS_SECONDS = 300;
/**
 * The colon tells a portrait's id from that of a home or a user; findOwner splits the id there
 * again.
 */
const portraitId = (homeId: string, userId: string) => `${homeId}:${userId}`;

/** Where a person's picture lies; nothing for who has none. */
export const pictureAddress = (host: string, id: string, picture?: Picture) =>
  picture ? `http://${host}/pictures/${id}/${picture.etag}` : "";

/** The requests about a home that is there. */
type InHome = Exclude<HomeRequestName, "addHome">;
/**
 * Only the first space is replaced, the one between method and path: "GET x" becomes "GET
 * /homes/x".
 */
const routeOf = (name: HomeRequestName) => homeRequests[name].replace(" ", " /homes/");

/**
 * A name of spaces alone is refused, but spaces around a real name are kept.
 */
const isHomeName = (name: unknown): name is string => typeof name === "string" && name.trim() !== "";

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
  "getProfilePictureUploadUrl",
  "getHomeProfile",
  "getNotificationSettings",
  "getHomeNotifierSettings",
];

/** What takes the right to change the alarm, and no more. */
const OF_ALARM: HomeRequestName[] = ["updateCircles", "saveNotificationSettings", "saveHomeNotifierSettings"];

/** Whom an SOS is told to, the managers of the home decide alone. */
function mayChangeAlarm(account: Account, homeId: string, { homeMode }: Call["values"]) {
  // A request that names no mode falls to the right for security modes, since String turns the
  // missing value into "undefined".
  const right = String(homeMode).toLowerCase() === "sos" ? HOME_EDIT_SOS : HOME_EDIT_SECURITY_MODES;
  return hasRight(account, homeId, right);
}

/** The home service: names, pictures and people of the homes. */
export function homeServiceRoutes(simulated: SimulatedHome): SessionRoutes {
  const pins = keypadPins(simulated);
  // Without types, everybody who has an account in the home is meant. External users have no
  // account and are never among them, so callers add them where they count.
  const usersOf = (home: Home, ...types: UserType[]) =>
    simulated.accounts.filter((account) => {
      const type = account.homes[home.id];
      return type && (types.length === 0 || types.includes(type));
    });
  const idsOf = (home: Home, ...types: UserType[]) => usersOf(home, ...types).map(({ id }) => id);

  function findHome({ params }: HomeRequest, account: Account): Home {
    // What concerns the user alone is asked for without a home.
    const { homeId = Object.keys(account.homes)[0], inviteId } = params;
    // An invitation's id decides by itself which home is meant, and a home id is then ignored. An
    // id that no home knows ends in the refusal below.
    const home = simulated.homes.find(({ id, invitations }) =>
      inviteId ? invitations.some((invitation) => invitation.id === inviteId) : id === homeId,
    );
    // A home that doesn't exist and one that the account isn't in get the same answer, so a
    // stranger can't tell them apart.
    if (!home || !account.homes[home.id]) throw new Refusal(404, "NOT_FOUND");
    return home;
  }

  // Works for account holders and external users alike, and passes silently over an unknown id;
  // removeUser checks for that first. The account itself stays, and only its place in this home
  // goes. The person also leaves the circles of all modes, so that no circle refers to somebody
  // who is gone.
  function takeOut({ home, params: { userId = "" } }: Call): void {
    const person = usersOf(home).find(({ id }) => id === userId);
    if (person) delete person.homes[home.id];
    home.externalUsers = home.externalUsers.filter(({ id }) => id !== userId);
    pins.remove(home, userId);
    for (const circle of Object.values(home.circles).flat()) {
      circle.users = circle.users.filter((id) => id !== userId);
    }
  }

  // The token carries the picture's id, so the address is good for that picture alone.
  const signAddress = (id: string, host = "") =>
    `http://${host}/pictures/${id}?signature=${createToken("picture", { sub: id }, PICTURE_ADDRESS_SECONDS)}`;
  const isOfHome = (home: Home, userId: string) =>
    [...usersOf(home), ...home.externalUsers].some(({ id }) => id === userId);

  /** Everybody can have one more home. It lies near the first one. */
  function addHome(account: Account, { body }: HomeRequest) {
    const { name } = (body ?? {}) as Call["values"];
    if (!isHomeName(name)) throw new Refusal(400, "MALFORMED_REQUEST");
    const first = simulated.homes.find(({ id }) => account.homes[id]);
    // An account without a home has no location to hand on, and homeNamed then gets undefined.
    const home = homeNamed(randomUUID(), name, "", first && { location: first.location });
    simulated.homes.push(home);
    account.homes[home.id] = "OWNER";
    // Only an account that has no primary home yet gets the new one as such.
    account.primaryHomeId ??= home.id;
    return { id: home.id, name };
  }

  const answers: Record<InHome, (call: Call) => unknown> = {
    renameHome({ home, values }) {
      if (!isHomeName(values.name)) throw new Refusal(400, "MALFORMED_REQUEST");
      home.name = values.name;
      return { name: home.name };
    },
    leaveHome: (call) => {
      // This request is open to everybody in the home, so it must be limited to the asker.
      // Otherwise a guest could put others out with it.
      if (call.params.userId !== call.account.id) throw new Refusal(403, "FORBIDDEN");
      takeOut(call);
    },
    removeUser(call) {
      // Two people may do so at once.
      if (!isOfHome(call.home, call.params.userId ?? "")) throw new Refusal(404, "NOT_FOUND");
      takeOut(call);
    },

    fetchCircles: ({ home }) => home.circles,
    updateCircles({ home, values }) {
      const mode = String(values.homeMode).toLowerCase();
      // Only a mode that the home already has can be changed, in whatever case it is written. The
      // circles of that mode are replaced as a whole, not merged.
      if (!home.circles[mode]) throw new Refusal(400, "MALFORMED_REQUEST");
      home.circles[mode] = values.circles as Circle[];
    },

    getHomeDetails({ home, headers: { host = "" } }) {
      return {
        invitations: home.invitations.map((invitation) => ({
          ...{ invitationId: invitation.id, accepted: invitation.accepted ?? false, revoked: false },
          expired: hasExpired(invitation, simulated.now()),
          ...{ recipient: invitation.recipient, userType: invitation.userType },
        })),
        multiUsers: usersOf(home).map(({ id, firstName, picture }) => {
          // Somebody can have a picture of their own and another one for this home. Each is
          // reported by itself, with empty strings where there is none.
          const portrait = home.portraits[id]?.picture;
          return {
            ...{ uuid: id, fname: firstName },
            ...{ profileUrl: pictureAddress(host, id, picture), profileEtag: picture?.etag ?? "" },
            homeUserUrl: pictureAddress(host, portraitId(home.id, id), portrait),
            homeUserEtag: portrait?.etag ?? "",
          };
        }),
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
    /** Whoever doesn't manage the PINs gets no other than the own. */
    getUserAccess({ home, account }) {
      // Somebody without a PIN who can't manage the others gets an empty object, not an entry
      // without a value.
      const { [account.id]: own } = home.pins;
      return {
        users: [...idsOf(home), ...home.externalUsers.map(({ id }) => id)],
        pins: hasRight(account, home.id, HOME_MANAGE_USER_PIN) ? home.pins : own ? { [account.id]: own } : {},
      };
    },
    setPinForUser({ home, params: { userId = "" }, values }) {
      if (!isOfHome(home, userId)) throw new Refusal(404, "NOT_FOUND");
      pins.set(home, userId, values.pinText);
    },
    updatePermissions({ home, values }) {
      // Only account holders have a user type to change, so the id of an external user is answered
      // with 404.
      const person = usersOf(home).find(({ id }) => id === values.secondaryUserId);
      if (!person) throw new Refusal(404, "NOT_FOUND");
      if (!isUserType(values.userType)) throw new Refusal(400, "MALFORMED_REQUEST");
      person.homes[home.id] = values.userType;
    },
    inviteUserToHome({ home, values }) {
      const [id, token] = [randomUUID(), randomUUID()];
      // Until there is a user, the PIN is kept under the invitation's id, which is also where
      // revokeInvite looks for it. It is set before the invitation is stored: should that throw,
      // no invitation is left behind.
      if (values.pinText) pins.set(home, id, values.pinText);
      home.invitations.push({
        ...{ id, token, createdAt: simulated.now() },
        ...{ recipient: String(values.recipient), userType: String(values.userType) },
      });
      // The caller gets the token, not the id under which the invitation is revoked; that one is
      // in the home's details.
      return { token };
    },
    revokeInvite({ home, params: { inviteId = "" } }) {
      // An accepted invitation stays, and so does its PIN. An unknown id doesn't get this far,
      // because findHome looks for the home by the invitation.
      if (home.invitations.find(({ id }) => id === inviteId)?.accepted) throw new Refusal(409, "CONFLICT");
      home.invitations = home.invitations.filter(({ id }) => id !== inviteId);
      // The PIN that came with it opens nothing any more, and somebody else may have it.
      pins.remove(home, inviteId);
      return { id: inviteId };
    },
    addExternalUser({ home, values }) {
      const { pinText, nickname, email, mobile } = values as Record<string, string | undefined>;
      const id = randomUUID();
      // The PIN comes first here as well, so that an error in setting it leaves no half-made user
      // in the home.
      pins.set(home, id, pinText, values.schedule as PinSchedule | undefined);
      home.externalUsers.push({ id, nickname: nickname ?? "", email, mobile });
    },

    getHomeProfile: ({ home }) => ({ profile: home.profile }),
    updateHomeProfile({ home, values }) {
      // The request's body replaces the whole profile; fields that it leaves out are gone.
      home.profile = values;
    },

    getHomePictureUploadUrl: ({ home, headers }) => ({ url: signAddress(home.id, headers.host) }),
    deleteHomePicture({ home }) {
      home.picture = undefined;
    },
    getProfilePictureUploadUrl: ({ account, headers }) => ({ url: signAddress(account.id, headers.host) }),
    getHomeUserPictureUploadUrl({ home, headers, params: { userId = "" } }) {
      if (!isOfHome(home, userId)) throw new Refusal(404, "NOT_FOUND");
      // The upload finds its owner through this entry and is refused without one, so it has to
      // exist before the address is given out. An existing portrait is kept until the new one
      // arrives.
      home.portraits[userId] ??= {};
      return { url: signAddress(portraitId(home.id, userId), headers.host) };
    },
    deleteHomeUserPicture({ home, params: { userId = "" } }) {
      // The entry goes along with the picture. An upload address that was signed before then finds
      // no owner, until a new one is asked for.
      delete home.portraits[userId];
    },

    // Kept for each user in each home. Whoever has chosen nothing yet gets PUSH.
    getNotificationSettings: ({ home, account }) => ({
      notificationChannels: simulated.choices.get(channelsKey(home.id, account.id)) ?? ["PUSH"],
    }),
    saveNotificationSettings({ home, account, values }) {
      simulated.choices.set(channelsKey(home.id, account.id), values.notificationChannels);
    },
    // The key has no user in it, so this choice holds for the whole home and each type of message.
    getHomeNotifierSettings: ({ home, params: { messageType } }) => ({
      Channels: simulated.choices.get(`${home.id} ${messageType}`) ?? ["NONE"],
    }),
    saveHomeNotifierSettings({ home, params: { messageType }, values }) {
      simulated.choices.set(`${home.id} ${messageType}`, values.channels);
    },
  };

  const toRoute = (name: InHome): [string, SessionRoutes[string]] => [
    routeOf(name),
    (account, request) => {
      const home = findHome(request, account);
      const isManager = ["OWNER", "PARTNER"].includes(account.homes[home.id] ?? "");
      const values = (request.body ?? {}) as Call["values"];
      // For the alarm the right alone decides, so being a manager isn't enough. All other requests
      // need an owner or partner, unless they are open to everybody.
      const isAllowed = OF_ALARM.includes(name)
        ? mayChangeAlarm(account, home.id, values)
        : isManager || OPEN.includes(name);
      if (!isAllowed) throw new Refusal(403, "FORBIDDEN");
      return answers[name]({ ...request, account, home, values });
    },
  ];
  // Adding a home stays outside toRoute, which would refuse an account that has no home yet.
  return {
    ...Object.fromEntries((Object.keys(answers) as InHome[]).map(toRoute)),
    [routeOf("addHome")]: addHome,
  };
}

/** The store for pictures. A signed address takes one, and gives it back as long as the signature holds. */
export function pictureRoutes(simulated: SimulatedHome): Routes {
  /** What a picture shows: a home, a user, or a user as one home sees them. */
  function findOwner(id = ""): { picture?: Picture } | undefined {
    // "h:u" is the portrait of user u in home h. Without a colon the user part is empty, and the
    // id is looked for among the homes first, then among the accounts.
    const [homeId, userId = ""] = id.split(":");
    const home = simulated.homes.find((other) => other.id === homeId);
    if (userId) return home?.portraits[userId];
    return home ?? simulated.accounts.find((account) => account.id === id);
  }
  const read = (picture?: Picture) => {
    if (!picture) throw new Refusal(404, "NOT_FOUND");
    return new Answer(picture.bytes, { "Content-Type": "image/jpeg", etag: picture.etag });
  };
  const checkSignature = ({ params, query }: HomeRequest) => {
    // The id in the token must be the one in the path, so a signature for one picture doesn't open
    // another. A missing signature is read as an empty string.
    const isSigned = readToken("picture", query.get("signature") ?? "")?.sub === params.id;
    if (!isSigned) throw new Refusal(403, "FORBIDDEN");
  };
  return {
    "PUT /pictures/:id"(request) {
      checkSignature(request);
      const owner = findOwner(request.params.id);
      // The body must have arrived as raw bytes. A portrait needs the entry that
      // getHomeUserPictureUploadUrl makes.
      if (!owner || !Buffer.isBuffer(request.body)) throw new Refusal(400, "MALFORMED_REQUEST");
      // Each upload gets a new etag, even for the same bytes, so addresses with the former etag
      // lead to 404 from then on.
      owner.picture = { bytes: request.body, etag: randomUUID() };
    },
    "GET /pictures/:id"(request) {
      checkSignature(request);
      return read(findOwner(request.params.id)?.picture);
    },
    // Nobody can guess the etag, so this address needs no signature.
    "GET /pictures/:id/:etag"({ params }) {
      const picture = findOwner(params.id)?.picture;
      // An outdated etag is treated like a missing picture instead of giving the current one.
      return read(picture?.etag === params.etag ? picture : undefined);
    },
  };
}
