import { cameraPlatformURL, getCameraDomain } from "./camera-addresses";
import { sendForCustomer } from "./camera-request";
import { mordellRequest } from "./mordell-requests";
import { pathOf } from "./platform";
import { handleApi } from "./request";
import { session } from "./session-access";

// A new camera is known by the unique id that it tells the phone.

/** Keeps a camera for the user's home. Fails with the status 409 when a home has it already. */
export const reserveCamera = handleApi<[uuid: string, model: string], Response>(
  (uuid, model) =>
    mordellRequest(pathOf("ostrel", "cameras", uuid, "reservation"), {
      method: "POST",
      query: { homeId: session().getCurrentHomeId() },
      body: { model },
    }),
  { parseBody: false },
);

/** Gives a reserved camera its first settings. */
export const initialiseCamera = handleApi<[uuid: string, timeZone: string], Response>(
  (uuid, timeZone) =>
    sendForCustomer("POST", `${cameraPlatformURL(getCameraDomain())}/v2/settings/${pathOf(uuid)}`, {
      timeZone,
    }),
  { parseBody: false },
);
