/*
 * Checks message classes from three sides: the exact bytes they write and read, the plain objects
 * they take and give, and the properties of their messages. Rows for the app's own schemas pin
 * whole messages to fixed bytes. The remaining tests work on a made-up class, Sample, whose table
 * combines scalars, an enumeration, lists, a map, nested messages and a oneof.
 */
import { expect, it } from "vitest";
import { leaveOutDefaults } from "./instance";
import { enumeration, message, oneof } from "./message";
import type { ObjectOptions, PlainObject } from "./message-types";
import { schemas } from "./schemas";

/**
 * Empty pieces are dropped because they would parse to NaN, which a byte array stores as 0.
 */
const bytesOf = (hex: string) =>
  Uint8Array.from(hex.split(" ").filter(Boolean), (byte) => Number.parseInt(byte, 16));
const hexOf = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, "0")).join(" ");

const boundNodes = { name: [{ type: 0, id: "ab" }] };

// Fields are written in the order of their numbers, whatever the order in the plain object:
// allEndpointSubscription comes first in its row but last in the bytes, as 4a 00. A value that is
// set is written even if it is 0, as in 10 00 for the offset. A negative int32 takes ten bytes,
// because it is extended to 64 bits. Field 131 needs a key of two bytes: 131 * 8 + 2 is 1050, or
// 9a 08.
it.each([
  ["Timestamp", { nanos: -1 }, "10 ff ff ff ff ff ff ff ff ff 01"],
  [
    "Configuration_device_schedule_day",
    { dayIndex: 1, transitions: [{ offset: 0, action: { state: 1 } }] },
    "08 01 12 06 10 00 1a 02 08 01",
  ],
  [
    "Node_feature_away_mode_configuration_v1",
    { enableMimicMode: true, alexaGuardTriggeringEvents: [0, 1] },
    "40 01 52 02 00 01",
  ],
  [
    "Node_feature_colour_loop_v1",
    { isActive: true, loopTime: 30, direction: 1, action: 2 },
    "08 01 10 1e 20 01 28 02",
  ],
  [
    "Node_feature_device_alerts_v1",
    { deviceStatus: 1, deviceAlerts: { a: 5 } },
    "08 01 1a 05 0a 01 61 10 05",
  ],
  [
    "Node_feature_ev_charger_v1",
    { plugged: true, status: 2, chargingRate: 7.5, timeFromStart: 300 },
    "08 01 10 02 19 00 00 00 00 00 00 1e 40 38 ac 02",
  ],
  [
    "Node_feature_failure_alert_v1",
    { failureStatus: 1, failureTimestamp: { seconds: 60 } },
    "18 01 2a 02 08 3c",
  ],
  ["Node_feature_heating_thermostat_v1", { operatingStateReason: 0, heatSchedule: {} }, "3a 00 48 00"],
  [
    "Node_feature_physical_device_v1",
    { upgradeStatus: 3, upgradeProgress: 87.5 },
    "69 00 00 00 00 00 e0 55 40 70 03",
  ],
  [
    "Node_feature_relationship_v1",
    { relationships: { boundNodes } },
    "0a 16 0a 0a 62 6f 75 6e 64 4e 6f 64 65 73 12 08 0a 06 08 00 12 02 61 62",
  ],
  ["Node_feature_rule_action_v1", { activated: true, action: { parallelAction: {} } }, "08 01 12 02 22 00"],
  ["Node_feature_security_lite_configuration_v1", { enableAlarmingGraceLightFlashing: true }, "88 01 01"],
  ["Node_feature_smart_meter_v1", { costsThisPeriod: { day: 5 }, activePower: 0 }, "52 02 08 05 b8 01 00"],
  ["Node_feature_transient_mode_v1", { isEnabled: true, duration: 1800 }, "08 01 10 88 0e"],
  [
    "Attribute_zigbee_neighbour_table_v1",
    { deviceType: 1, relationship: 3, LQI: 200 },
    "10 01 18 03 20 c8 01",
  ],
  [
    "Synthetic_configuration_rule_action_notification",
    { captureValues: { g: { features: { f: { values: ["v"] } } } } },
    "1a 0f 0a 01 67 12 0a 0a 08 0a 01 66 12 03 0a 01 76",
  ],
  [
    "Synthetic_configuration_rule_trigger_attribute",
    { featureType: "f", field: "x", condition: 1, value: { intValue: 5 } },
    "22 01 66 2a 01 78 30 01 3a 02 18 05",
  ],
  [
    "Synthetic_configuration_rule_trigger_not",
    { isActive: true, trigger: { activityTrigger: { isActive: true } } },
    "08 01 12 04 6a 02 08 01",
  ],
  ["Trigger", { notTrigger: {}, eventTrigger: {} }, "42 00 4a 00"],
  ["FeatureContainer", { systemSettingsV1: {} }, "9a 08 00"],
  ["AttributeChangedEvent", { sequenceId: "7", sourceType: 1 }, "12 01 37 20 01"],
  [
    "ToDeviceMessageContainer",
    { allEndpointSubscription: {}, clientInformation: { type: "a" }, transactionId: "t" },
    "32 03 0a 01 61 42 01 74 4a 00",
  ],
  [
    "FromDeviceMessageContainer",
    { transactionId: "t", deviceRemoved: { nodeId: "ab" } },
    "3a 01 74 42 04 0a 02 61 62",
  ],
])("%s %o travels in the protocol's bytes", (name, plain, hex) => {
  // A row with a misspelt name fails here and not with an obscure error further down.
  const type = schemas[name] ?? expect.unreachable();
  const sent = type.fromObject(plain);
  expect(hexOf(type.encode(sent).finish())).toBe(hex);
  const received = type.decode(bytesOf(hex));
  // Compares the chains of set fields, so reading has to yield the same fields, values and order
  // as converting did.
  expect(received).toEqual(sent);
  // Only a partial match, since nested objects also carry a __type that the rows don't mention.
  expect(type._toObject(received, { longs: Number })).toMatchObject(plain);
});

const Shade = enumeration("DARK", "LIGHT");
const Part = message("test.Sample.Part", { at: [1, "int64"] });
/**
 * The keys in the byte rows below follow from these numbers: flag is 1 * 8 + 0, or 08, and part is
 * 7 * 8 + 2, or 3a. The field called type shares its name with a property that all messages have,
 * and has to win over it. Part is named once by a function and otherwise directly, so both forms
 * are covered.
 */
const Sample = message(
  "test.Sample",
  {
    flag: [1, "bool"],
    count: [2, "int32"],
    ratio: [3, "double"],
    type: [4, "string"],
    shade: [5, Shade],
    shades: [6, Shade, "list"],
    part: [7, () => Part],
    parts: [8, Part, "list"],
    byName: [9, Part, "map"],
    ...oneof("choice", { left: [10, "string"], right: [11, "int32"] }),
  },
  { Part },
);
const asTexts: ObjectOptions = { enums: String, longs: String };

// Each row gives what goes in, what comes out without the outer __type, and further options. The
// text "false" becomes true because it isn't empty. An unknown name leaves a single field unset
// but turns into 0, DARK, in a list, so that the other items keep their places. 9007199254740993
// is 2 ** 53 + 1, the first whole number that a double can't hold.
it.each<[string, PlainObject, PlainObject, ObjectOptions?]>([
  [
    "takes values by their kind",
    { flag: "false", count: "2.9", ratio: "1.5", type: 7 },
    { flag: true, count: 2, ratio: 1.5, type: "7" },
  ],
  [
    "drops an unknown name",
    { shade: "dark", shades: ["LIGHT", "light", 7] },
    { shades: ["LIGHT", "DARK", "DARK"] },
  ],
  ["drops a number that is a text", { shade: "1" }, {}],
  [
    "keeps long numbers exact",
    { part: { at: "9007199254740993" } },
    { part: { at: "9007199254740993", __type: "Part" } },
  ],
  ["puts halves together", { part: { at: { low: -1, high: -1 } } }, { part: { at: "-1", __type: "Part" } }],
  ["takes no number for 0", { part: { at: "soon" } }, { part: { at: "0", __type: "Part" } }],
  ["counts nothing as no list", { parts: "", byName: 0, part: null }, {}],
  [
    "shows what a oneof holds",
    { left: "", right: 0 },
    { left: "", right: 0, choice: "right" },
    { oneofs: true },
  ],
  [
    "shows defaults",
    {},
    {
      flag: false,
      count: 0,
      ratio: 0,
      type: "",
      shade: "DARK",
      shades: [],
      part: null,
      parts: [],
      byName: {},
    },
    { defaults: true },
  ],
  ["writes what isn't finite", { ratio: "x" }, { ratio: "NaN" }, { json: true }],
])("%s", (_, plain, expected, options) => {
  const result = Sample.toObject(Sample.fromObject(plain), { ...asTexts, ...options });
  expect(result).toEqual({ ...expected, __type: "Sample" });
});

// The path in the error names the field, but neither the index in a list nor the key in a map.
it.each([
  [{ parts: {} }, ".test.Sample.parts: array expected"],
  [{ parts: [null] }, ".test.Sample.parts: object expected"],
  [{ part: 5 }, ".test.Sample.part: object expected"],
  [{ byName: { a: 1 } }, ".test.Sample.byName: object expected"],
])("refuses %o", (plain, text) => {
  expect(() => Sample.fromObject(plain)).toThrow(new TypeError(text));
});

// 98 06 is the key of field 99, a plain number to skip. a3 06 opens a group numbered 100 and a4 06
// closes it, so the 08 01 between them belongs to the group. For shades, 30 carries a single item
// and 32 a packed run, which may be empty. Unlike fromObject, reading keeps the 7 that Shade has
// no name for.
it.each([
  ["skips fields that it doesn't know", "98 06 01 08 01 a3 06 08 01 a4 06", { flag: true }],
  ["takes the last value", "10 01 10 02", { count: 2 }],
  ["keeps a list that other fields interrupt", "30 01 10 05 30 00 10 06", { count: 6, shades: [1, 0] }],
  ["reads lists in both forms", "30 01 32 02 00 01 32 00", { shades: [1, 0, 1] }],
  ["keeps a number without a name", "28 07", { shade: 7 }],
  ["fills a map's entry without a value", "4a 03 0a 01 61", { byName: { a: { __type: "Part" } } }],
])("%s", (_, hex, expected) => {
  expect(Sample._toObject(Sample.decode(bytesOf(hex)))).toEqual(expected);
});

// In turn: a length is missing, a message claims five bytes but has two, a key ends in the unknown
// form 7, and a map's key is longer than its entry.
it.each(["12", "3a 05 08 01", "0f", "4a 03 0a 05 61"])("refuses the broken bytes %s", (hex) => {
  expect(() => Sample.decode(bytesOf(hex))).toThrow();
});

it("has an entry for every key of a map", () => {
  // JSON.parse makes __proto__ an ordinary key, whereas an object literal would set the prototype.
  // Code that fills a map by plain assignment would lose the entry.
  const plain = JSON.parse('{"byName": {"__proto__": {}}}');
  const { byName } = Sample.decode(Sample.encode(Sample.fromObject(plain)).finish());
  expect(Object.keys(byName)).toEqual(["__proto__"]);
});

it("offers its fields and its names", () => {
  const sample = new Sample({ left: "a" });
  expect([sample.type, sample.count, sample.part, sample.right, sample.choice]).toEqual([
    "",
    0,
    null,
    null,
    "left",
  ]);
  // This only clears left. It gives right no value, so choice would read as undefined until right
  // is set.
  sample.choice = "right";
  expect(sample.left).toBeNull();
  expect([Sample.type, Sample.Part.type, Sample.getTypeUrl()]).toEqual([
    "Sample",
    "Part",
    "type.googleapis.com/test.Sample",
  ]);
  expect([Sample.fieldByNumber(3), Sample.fieldByNumber(99)]).toEqual(["ratio", undefined]);
  // Names that a table merely inherits, such as toString, don't count as fields.
  expect([Sample.fieldNumberByName("ratio"), Sample.fieldNumberByName("toString")]).toEqual([3, Number.NaN]);
});

it("leaves out defaults as ordinary senders do, but not what a oneof, list or map holds", () => {
  // Each of these equals a default or holds one, and has to survive. The part below stays too, but
  // loses its at.
  const kept = { left: "", shades: [0], byName: { a: {} } };
  const sample = Sample.fromObject({ ...kept, flag: false, count: 0, part: { at: 0 } });
  leaveOutDefaults(sample);
  expect(Sample._toObject(sample, { conversions: {} })).toEqual({ ...kept, part: {} });
});
