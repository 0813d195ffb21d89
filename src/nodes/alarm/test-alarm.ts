import { nodeClassType } from "../features";
import { reported } from "../test-home";
import type { Node } from "../types";

const CONFIGURATION = "security_lite_configuration_v1";

/** What the home reports of its alarm. */
export const alarmValues = (mode: string, securitySystemState = "ARMED") => ({
  [`${CONFIGURATION}.mode`]: mode,
  [`${CONFIGURATION}.securitySystemState`]: securitySystemState,
});

/** The alarm of a home with one hub. It has the given members. */
export const testAlarm = (members: readonly string[] = [], values: Record<string, unknown> = {}): Node => ({
  id: "alarm",
  nodeType: nodeClassType("synthetic.security.device"),
  parentNodeId: "hub",
  brokers: { REMOTE: { inboundTopic: "hub/hub/alarm/in", outboundTopic: "hub/hub/alarm/out" } },
  featureAttributes: reported({
    ...alarmValues("HOME"),
    [`${CONFIGURATION}.armingGracePeriod`]: 30,
    [`${CONFIGURATION}.alarmingGracePeriod`]: 20,
    "links_v1.links": members.map((boundNode) => ({ bindingGroupId: "DEVICES", boundNode })),
    ...values,
  }),
});
