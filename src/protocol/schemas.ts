import * as containers from "./containers";
import * as deviceRecords from "./device-records";
import * as devices from "./features/devices";
import { classOf } from "./fields";
import type { AnyMessageClass } from "./message-types";
import * as rules from "./rules";
import * as schedules from "./schedules";

/** Every class of the protocol by its own name. */
export const schemas: Readonly<Record<string, AnyMessageClass>> = {};

function add(type: AnyMessageClass): void {
  if (type.type in schemas) return;
  Object.assign(schemas, { [type.type]: type });
  for (const [, kind] of Object.values(type.fields)) {
    const inner = classOf(kind);
    if (inner) add(inner);
  }
}

// What these files declare holds all other messages.
for (const declared of [containers, devices, deviceRecords, rules, schedules].flatMap(Object.values)) {
  const type = classOf(declared);
  if (type) add(type);
}
