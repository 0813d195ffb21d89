/*
 * Compares the app's own protocol code with protobufjs in reading and writing the same messages.
 * reflect builds the library's types from the field tables of the app's classes, so both sides
 * work with the same description. Each sample is turned into bytes once and then decoded by either
 * side, which gives each the object that it encodes later. compare times the two by turns, and
 * window.result gets the medians in microseconds for one pass over all samples.
 */
import protobuf from "protobufjs/light.js";
import { FromDeviceMessageContainer, ToDeviceMessageContainer } from "@/protocol/containers";
import { writeAttribute } from "@/protocol/feature-container";
import { classOf } from "@/protocol/fields";
import type { AnyMessageClass } from "@/protocol/message-types";
import { writeMessage } from "@/protocol/values";
import { median } from "../median";

const ROUNDS = 41;
const CALLS = 2000;

const root = new protobuf.Root();
const reflected = new Map<AnyMessageClass, protobuf.Type>();

/** The class that the library makes for the same fields. */
function reflect(type: AnyMessageClass): protobuf.Type {
  const known = reflected.get(type);
  if (known) return known;
  // The number of types made so far gives each a name of its own: Message0, then Message1.
  const made = new protobuf.Type(`Message${reflected.size}`);
  // Must come before the fields are read: a class that contains itself then finds the type made
  // here, where it would otherwise recurse without end.
  reflected.set(type, made);
  // Fields refer to other types by name, which the library looks up through the common root.
  root.add(made);
  for (const [name, [number, kind, label]] of Object.entries(type.fields)) {
    const messageClass = classOf(kind);
    // A message is named by its reflected type and a string is taken as the name of the kind.
    // Anything else is handled as an int32.
    const kindName = messageClass ? reflect(messageClass).name : typeof kind === "string" ? kind : "int32";
    const rule = label === "list" ? "repeated" : undefined;
    made.add(
      label === "map"
        ? new protobuf.MapField(name, number, "string", kindName)
        : new protobuf.Field(name, number, kindName, rule, undefined, { packed: true }),
    );
  }
  return made;
}

const transactionId = "0e3b9c1e-43e7-4b8e-9d51-3f1f7f6f2f11";
const event = (featureName: string, attribute: string, value: unknown) => ({
  featureContainer: writeAttribute({ featureName, attribute, value }),
  sequenceId: "00012345",
  changeTimestamp: 1_790_000_000_000,
  sourceType: "PLATFORM",
  platform: { transactionId },
});
const attributeChangedEvents = [
  event("temperature_sensor_v1", "temperature", 20.5),
  event("on_off_device_v1", "mode", "ON"),
  event("heating_thermostat_v1", "targetHeatTemperature", 21),
  event("physical_device_v1", "presence", "PRESENT"),
  event("transient_mode_v1", "endDatetime", 1_790_000_900_000),
];

const fromHub = (message: object) => [FromDeviceMessageContainer, message] as const;
/**
 * Eight messages: five with one event each, one with all five events, an acknowledgement, and one
 * that goes to the device.
 */
const messages: (readonly [AnyMessageClass, object])[] = [
  ...attributeChangedEvents.map((change) =>
    fromHub({ attributeChangedEventsMessage: { attributeChangedEvents: [change] } }),
  ),
  fromHub({ allEndpointState: { endpointEvents: { one: { attributeChangedEvents } } } }),
  fromHub({ transactionId, featureSetAttributesAcknowledged: { requestStatus: "VALID" } }),
  [
    ToDeviceMessageContainer,
    {
      transactionId,
      clientInformation: { type: "Corvel Mobile", version: "1.0.0/1" },
      featureSetAttributes: { updates: [{ featureType: "f", attribute: "mode", value: "ON" }], ttl: 30 },
    },
  ],
];

/**
 * Both sides decode the same bytes, so a difference in time can't come from the input.
 */
const samples = messages.map(([type, values]) => {
  const bytes = writeMessage(type as typeof FromDeviceMessageContainer, values);
  const library = reflect(type);
  return { type, library, bytes, own: type.decode(bytes), theirs: library.decode(bytes) };
});

function timeOf(step: () => void): number {
  const start = performance.now();
  for (let call = 0; call < CALLS; call += 1) step();
  // Milliseconds for 2000 calls become microseconds for one: 500 ms in all would be 250.
  return ((performance.now() - start) * 1000) / CALLS;
}

/** The median times of two ways to do the same, by turns. */
function compare(own: () => void, library: () => void) {
  // Each of the 41 rounds times both ways right after each other, so that a change in the
  // machine's speed touches both.
  const times = Array.from({ length: ROUNDS }, () => [timeOf(own), timeOf(library)] as const);
  return { own: median(times.map(([time]) => time)), library: median(times.map(([, time]) => time)) };
}

const reading = compare(
  () => {
    for (const { type, bytes } of samples) type.decode(bytes);
  },
  () => {
    for (const { library, bytes } of samples) library.decode(bytes);
  },
);
const writing = compare(
  () => {
    // The library's writer just collects its steps until finish puts the bytes together, so both
    // sides are timed up to finished bytes.
    for (const { type, own } of samples) type.encode(own).finish();
  },
  () => {
    for (const { library, theirs } of samples) library.encode(theirs).finish();
  },
);
const result = {
  reading: reading.own,
  libraryReading: reading.library,
  writing: writing.own,
  libraryWriting: writing.library,
};
Object.assign(window, { result });
