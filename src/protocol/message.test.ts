import { expect, it } from "vitest";
import { FromDeviceMessageContainer, ToDeviceMessageContainer } from "./containers";
import { HeatingThermostat, PhysicalDevice, TransientMode } from "./features";
import { enumeration, message, oneof } from "./message";
import type { ObjectOptions, PlainObject } from "./message-types";
import { Timestamp } from "./shared-types";

const bytesOf = (hex: string) =>
  Uint8Array.from(hex.split(" ").filter(Boolean), (byte) => Number.parseInt(byte, 16));
const hexOf = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, "0")).join(" ");

it.each([
  [Timestamp, { seconds: 0 }, "08 00"],
  [Timestamp, { nanos: -1 }, "10 ff ff ff ff ff ff ff ff ff 01"],
  [HeatingThermostat, { targetHeatTemperature: 20.5 }, "19 00 00 00 00 00 80 34 40"],
  [HeatingThermostat, { operatingMode: 1, temporaryOperatingModeOverride: 1 }, "20 01 28 01"],
  [HeatingThermostat, { operatingStateReason: 0, heatSchedule: {} }, "3a 00 48 00"],
  [HeatingThermostat, { previousConfiguration: [{}, {}] }, "42 00 42 00"],
  [PhysicalDevice, { presence: 2 }, "48 02"],
  [TransientMode, { isEnabled: true, duration: 1800 }, "08 01 10 88 0e"],
  [ToDeviceMessageContainer, { transactionId: "" }, "42 00"],
  [
    ToDeviceMessageContainer,
    { allEndpointSubscription: {}, clientInformation: { type: "a" }, transactionId: "t" },
    "32 03 0a 01 61 42 01 74 4a 00",
  ],
  [
    FromDeviceMessageContainer,
    { allEndpointState: { endpointEvents: { n: {} } } },
    "4a 07 22 05 0a 01 6e 12 00",
  ],
])("%o travels in the protocol's bytes", (type, plain, hex) => {
  const sent = type.fromObject(plain as never);
  expect(hexOf(type.encode(sent as never).finish())).toBe(hex);
  const received = type.decode(bytesOf(hex));
  expect(received).toEqual(sent);
  expect(type._toObject(received as never, { longs: Number })).toMatchObject(plain);
});

const Shade = enumeration("DARK", "LIGHT");
const Part = message("test.Sample.Part", { at: [1, "int64"] });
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

it.each([
  [{ parts: {} }, ".test.Sample.parts: array expected"],
  [{ parts: [null] }, ".test.Sample.parts: object expected"],
  [{ part: 5 }, ".test.Sample.part: object expected"],
  [{ byName: { a: 1 } }, ".test.Sample.byName: object expected"],
])("refuses %o", (plain, text) => {
  expect(() => Sample.fromObject(plain)).toThrow(new TypeError(text));
});

it.each([
  ["skips fields that it doesn't know", "98 06 01 08 01 a3 06 08 01 a4 06", { flag: true }],
  ["takes the last value", "10 01 10 02", { count: 2 }],
  ["reads lists in both forms", "30 01 32 02 00 01 32 00", { shades: [1, 0, 1] }],
  ["keeps a number without a name", "28 07", { shade: 7 }],
  ["fills a map's entry without a value", "4a 03 0a 01 61", { byName: { a: { __type: "Part" } } }],
])("%s", (_, hex, expected) => {
  expect(Sample._toObject(Sample.decode(bytesOf(hex)))).toEqual(expected);
});

it.each(["12", "3a 05 08 01", "0f", "4a 03 0a 05 61"])("refuses the broken bytes %s", (hex) => {
  expect(() => Sample.decode(bytesOf(hex))).toThrow();
});

it("has an entry for every key of a map", () => {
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
  sample.choice = "right";
  expect(sample.left).toBeNull();
  expect([Sample.type, Sample.Part.type, Sample.getTypeUrl()]).toEqual([
    "Sample",
    "Part",
    "type.googleapis.com/test.Sample",
  ]);
  expect([Sample.fieldByNumber(3), Sample.fieldByNumber(99)]).toEqual(["ratio", undefined]);
  expect([Sample.fieldNumberByName("ratio"), Sample.fieldNumberByName("toString")]).toEqual([3, Number.NaN]);
});
