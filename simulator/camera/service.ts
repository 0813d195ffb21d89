/*
 * Assembles the request handlers of the simulated cameras, and answers the firmware and command
 * requests itself. One camera store and one event history are made here and handed to the route
 * groups, so they all work on the same records. Handlers that take an account go out as `session`,
 * the others as `routes`. Whoever calls this has to call `close` too, which closes the live views
 * attached to the HTTP server.
 */
import type { Server } from "node:http";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../attributes";
import { Answer, Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { install, restart } from "./behaviour";
import { Cameras } from "./cameras";
import { CameraEvents, eventRoutes } from "./events";
import { LiveViews } from "./live/views";
import { recordingRoutes } from "./recordings";
import { cameraControl, settingRoutes } from "./settings";

/** The newest firmware of each model. */
const NEWEST: Record<string, string> = { KTX001: "3.5.0_svn5120", KTR001: "3.4.1" };

/** What the services of the cameras answer. They know a camera by its serial number. */
export function cameraService(home: SimulatedHome, server: Server) {
  const cameras = new Cameras(home);
  const history = new CameraEvents(home, cameras);
  const events = eventRoutes(cameras, history);
  // The clock goes in as a function, so the time is read when it is needed and follows a clock
  // that has been moved since.
  const recordings = recordingRoutes(cameras, history, () => home.now());
  const live = new LiveViews(home, cameras);
  live.attach(server);

  // A version counts as current when the newest one begins with it: for KTX001 `3.5.0` is current,
  // as the newest is `3.5.0_svn5120`, while `3.4.0` is outdated.
  function describe(node: Node) {
    const held = attributesOf(node);
    const newest = NEWEST[String(held["physical_device_v1.model"])] ?? "";
    const version = String(held["physical_device_v1.softwareVersion"]);
    const isOnline = held["physical_device_v1.presence"] === "PRESENT";
    return { node, newest, isOnline, isOutdated: !newest.startsWith(version) };
  }
  const session: SessionRoutes = {
    "GET /camera/firmware/v1/cameras/:serial/firmware"(account, request) {
      const { newest, isOutdated } = describe(cameras.find(account, request));
      return { latestVersion: newest, upgradeRequired: isOutdated };
    },

    "POST /camera/firmware/v1/cameras/:serial/firmware"(account, request) {
      const { node, newest, isOnline, isOutdated } = describe(cameras.findOwn(account, request));
      if (!isOutdated) return {};
      // The service takes the order in any case, but only a camera that it can reach hears of it.
      if (isOnline) home.change(node, install(newest.replace(/_.*/, ""), home.now()));
      return new Answer({}, {}, 202);
    },

    "GET /camera/command/v1/cameras/:serial/capabilities"(account, request) {
      // Called for its refusal alone; the answer doesn't depend on the camera.
      cameras.find(account, request);
      return ["TWO_WAY_AUDIO", "SRTP", "PLAY_SOUND"];
    },

    "POST /camera/command/v1/cameras/:serial/commands"(account, request) {
      const { node, isOnline } = describe(cameras.findOwn(account, request));
      const { command, payload } = request.body as { command?: string; payload?: { sound?: string } };
      const record = cameras.recordOf(node);
      // The actions wait in this table until both checks below have passed. `playSound` without a
      // sound has no action, so it is refused like an unknown command.
      const commands: Record<string, (() => void) | undefined> = {
        reboot: () => home.change(node, restart(home.now())),
        reset: () => home.change(node, restart(home.now())),
        playSound: payload?.sound ? () => cameras.play(record, payload.sound ?? "") : undefined,
        stopSound: () => {
          record.sound = undefined;
        },
      };
      const act = commands[command ?? ""];
      // Comes before the check of the presence, so an unknown command to an offline camera gets
      // 400 and not 409.
      if (!act) throw new Refusal(400, "INVALID");
      if (!isOnline) throw new Refusal(409, "OFFLINE");
      act();
      return new Answer({}, {}, 202);
    },
  };
  return {
    session: { ...session, ...settingRoutes(cameras), ...events.session, ...recordings, ...live.routes },
    routes: { ...cameraControl(cameras, live), ...events.routes },
    close: () => live.close(),
  };
}
