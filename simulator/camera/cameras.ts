import { DateTime } from "luxon";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../attributes";
import type { Account } from "../first-state";
import { type HomeRequest, Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";

type Document = Record<string, unknown>;
interface WeekEvent {
  dayIndex: number;
  time: string;
  state: string;
}

/** How long a sound plays. */
const SOUND_TIME = 30_000;

/** What the services keep of a camera besides its node. */
export interface CameraRecord {
  settings: Document;
  zones: Document;
  /** Since when the camera is in its mode. */
  modeSince: number;
  sound?: { name: string; until: number };
  notifications: Record<string, object>;
}

const everyDay = (...events: Omit<WeekEvent, "dayIndex">[]): WeekEvent[] =>
  [1, 2, 3, 4, 5, 6, 7].flatMap((dayIndex) => events.map((event) => ({ dayIndex, ...event })));

const firstRecord = (model: string, timeZone: string, now: number): CameraRecord => ({
  settings: {
    type: model,
    mode: "ARMED",
    scheduleEnabled: false,
    schedule: everyDay({ time: "08:30", state: "ARMED" }, { time: "18:00", state: "PRIVACY" }),
    notificationScheduleEnabled: false,
    notificationSchedule: everyDay({ time: "07:00", state: "ENABLE" }, { time: "22:00", state: "DISABLE" }),
    timeZone,
    resolution: "1080P",
    invertImage: false,
    nightVision: true,
    cameraAudio: true,
    motionDetection: "SMART",
    motionSensitivity: "MEDIUM",
    audioDetection: "OFF",
    audioSensitivity: "MEDIUM",
    ledRing: true,
    ledDot: true,
    soundAlert: true,
  },
  zones: { activityZones: [], enabled: false },
  modeSince: now,
  notifications: {},
});

/** The event of a week that began last, with the moment at which it did. */
function findLatest(week: readonly WeekEvent[], timeZone: string, now: number) {
  const today = DateTime.fromMillis(now, { zone: timeZone }).startOf("day");
  const begun = [0, 1, 2, 3, 4, 5, 6, 7].flatMap((days) => {
    const day = today.minus({ days });
    return week
      .filter(({ dayIndex }) => dayIndex === day.weekday)
      .map(({ time, state }) => {
        const [hour, minute] = time.split(":").map(Number);
        return { state, since: day.set({ hour, minute }).toMillis() };
      });
  });
  return begun.filter(({ since }) => since <= now).sort((a, b) => b.since - a.since)[0];
}

/** The cameras of all homes, as their services know them. */
export class Cameras {
  constructor(private readonly home: SimulatedHome) {}

  all(): Node[] {
    return this.home.graph
      .all()
      .filter((node) => attributesOf(node)["device_management_v1.productType"] === "CORVEL_CAMERA");
  }

  /** The camera that a request names, by its serial number or by the id of its node. */
  find({ homes }: Account, { params: { serial, id } }: HomeRequest): Node {
    const node = this.all().find(
      (node) => node.id === id || attributesOf(node)["physical_device_v1.hardwareIdentifier"] === serial,
    );
    if (!node || !homes[node.homeId ?? ""]) throw new Refusal(404, "NOT_FOUND");
    return node;
  }

  /** The same for somebody who wants to change it. */
  findOwn(account: Account, request: HomeRequest): Node {
    const node = this.find(account, request);
    if (account.homes[node.homeId ?? ""] === "GUEST") throw new Refusal(403, "FORBIDDEN");
    return node;
  }

  /** What is known of a camera by now: it follows its week, and its sounds end. */
  recordOf(node: Node): CameraRecord {
    const now = this.home.now();
    const key = `camera ${node.id}`;
    const held = this.home.choices.get(key) as CameraRecord | undefined;
    const { timeZone } = this.home.homes.find(({ id }) => id === node.homeId)?.location ?? {
      timeZone: "UTC",
    };
    const record = held ?? firstRecord(String(attributesOf(node)["physical_device_v1.model"]), timeZone, now);
    this.home.choices.set(key, record);
    const { settings, sound } = record;
    if (sound && sound.until <= now) record.sound = undefined;
    const event = settings.scheduleEnabled
      ? findLatest(settings.schedule as WeekEvent[], String(settings.timeZone), now)
      : undefined;
    if (event && event.since > record.modeSince) this.setMode(record, event.state, event.since);
    return record;
  }

  setMode(record: CameraRecord, mode: string, since = this.home.now()): void {
    record.settings.mode = mode;
    record.modeSince = since;
  }

  /** A week that is switched on or changed holds from then on. */
  setWeek(record: CameraRecord, { enabled, schedule }: { enabled?: boolean; schedule?: WeekEvent[] }): void {
    if (enabled !== undefined) record.settings.scheduleEnabled = enabled;
    if (schedule) record.settings.schedule = schedule;
    if (record.settings.scheduleEnabled) record.modeSince = 0;
  }

  play(record: CameraRecord, name: string): void {
    record.sound = { name, until: this.home.now() + SOUND_TIME };
  }
}
