import { attributesOf } from "../attributes";
import type { Account } from "../first-state";
import { Answer, type HomeRequest, Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { install, restart } from "./behaviour";

/** The newest firmware of each model. */
const NEWEST: Record<string, string> = { KTX001: "3.5.0_svn5120", KTR001: "3.4.1" };

/** What the services of the cameras answer. They know a camera by its serial number. */
export function cameraRoutes(home: SimulatedHome): SessionRoutes {
  function findCamera({ homes }: Account, { params }: HomeRequest) {
    for (const node of home.graph.all()) {
      const held = attributesOf(node);
      const isMeant = held["physical_device_v1.hardwareIdentifier"] === params.serial;
      if (!isMeant || !homes[node.homeId ?? ""]) continue;
      const newest = NEWEST[String(held["physical_device_v1.model"])] ?? "";
      const version = String(held["physical_device_v1.softwareVersion"]);
      const isOnline = held["physical_device_v1.presence"] === "PRESENT";
      return { node, newest, isOnline, isOutdated: !newest.startsWith(version) };
    }
    throw new Refusal(404, "NOT_FOUND");
  }
  const order = (account: Account, request: HomeRequest) => {
    const camera = findCamera(account, request);
    if (account.homes[camera.node.homeId ?? ""] === "GUEST") throw new Refusal(403, "FORBIDDEN");
    return camera;
  };
  return {
    "GET /camera/firmware/v1/cameras/:serial/firmware"(account, request) {
      const { newest, isOutdated } = findCamera(account, request);
      return { latestVersion: newest, upgradeRequired: isOutdated };
    },

    "POST /camera/firmware/v1/cameras/:serial/firmware"(account, request) {
      const { node, newest, isOnline, isOutdated } = order(account, request);
      if (!isOutdated) return {};
      // The service takes the order in any case, but only a camera that it can reach hears of it.
      if (isOnline) home.change(node, install(newest.replace(/_.*/, ""), home.now()));
      return new Answer({}, {}, 202);
    },

    "POST /camera/command/v1/cameras/:serial/commands"(account, request) {
      const { node, isOnline } = order(account, request);
      const { command } = request.body as { command?: string };
      if (command !== "reboot" && command !== "reset") throw new Refusal(400, "INVALID");
      if (!isOnline) throw new Refusal(409, "OFFLINE");
      home.change(node, restart(home.now()));
      return new Answer({}, {}, 202);
    },
  };
}
