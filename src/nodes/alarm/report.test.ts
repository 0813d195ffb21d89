import { expect, it } from "vitest";
import { nodeClassType } from "../features";
import {
  contactEventReducer,
  getCamerasFromEvents,
  motionEventReducer,
  type ReportAlarmEvent,
} from "./report";

const event = (eventType: string, timestamp: number, productId = "hall", kind = "motion.sensor") => ({
  ...{ productId, name: productId, eventType, timestamp },
  nodeType: nodeClassType(kind),
  hardwareIdentifier: `serial of ${productId}`,
});
const told = (events: readonly ReportAlarmEvent[]) =>
  events.map((item) => [item.eventType, item.timestamp, ...("end" in item ? [item.end] : [])]);

it.each<[string, ReturnType<typeof event>[], unknown[]]>([
  [
    "one motion from its start to its end",
    [event("MOTION_STARTED", 1), event("MOTION_DETECTED", 2), event("MOTION_ENDED", 3)],
    [["MOTION_STARTED", 1, 3]],
  ],
  [
    "each sensor's own end",
    [
      event("MOTION_STARTED", 1),
      event("MOTION_STARTED", 2, "kitchen"),
      event("MOTION_ENDED", 3),
      event("MOTION_STARTED", 4),
      event("MOTION_ENDED", 5),
    ],
    [
      ["MOTION_STARTED", 1, 3],
      ["MOTION_STARTED", 2],
      ["MOTION_STARTED", 4, 5],
    ],
  ],
  [
    "no end of what began before the alarm",
    [event("MOTION_ENDED", 1), event("MOTION_STARTED", 2)],
    [["MOTION_STARTED", 2]],
  ],
  [
    "all there is where nothing starts",
    [event("MOTION_ENDED", 1), event("MOTION_DETECTED", 2)],
    [
      ["MOTION_ENDED", 1],
      ["MOTION_DETECTED", 2],
    ],
  ],
  [
    "a door between motions",
    [event("CONTACT_OPEN", 1, "door"), event("MOTION_STARTED", 2), event("CONTACT_CLOSED", 3, "door")],
    [
      ["CONTACT_OPEN", 1, 3],
      ["MOTION_STARTED", 2],
    ],
  ],
])("tells %s", (_, events, expected) => {
  expect(told(contactEventReducer(motionEventReducer(events)))).toEqual(expected);
});

it("names each camera once", () => {
  const cameras = ["garden", "garden", "drive"].map((id, time) =>
    event("MOTION_DETECTED", time, id, "camera"),
  );
  expect(getCamerasFromEvents([event("MOTION_STARTED", 1), ...cameras]).map(({ name }) => name)).toEqual([
    "garden",
    "drive",
  ]);
});
