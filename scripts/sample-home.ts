import get from "lodash/get";
import { encodeStep } from "@/nodes/automations/steps";
import { createDefaultConfig } from "@/state/config/default-config";
import { actionsOf } from "../simulator/automations/record";
import { templatesUpTo } from "../simulator/automations/templates";
import { firstAccounts, type Home } from "../simulator/first-state";
import { SimulatedHome } from "../simulator/simulated-home";

// Prints the home with every kind of device as it starts, for the visitors who try the app without an account.
const home = new SimulatedHome();
const [first] = home.homes as [Home];
const { id, name, location } = first;
const [{ firstName, lastName } = { firstName: "", lastName: "" }] = firstAccounts();
// Without topics no node is looked for at a hub.
const nodes = home.graph.all(id).map(({ brokers: _, ...node }) => node);
const actions = actionsOf(home, first).map((action) => {
  const steps = action.events.filter(({ group }) => group === "then");
  const updates = steps.flatMap((step) => encodeStep(step, home.graph.snapshot(id)));
  // Nothing on the phone works out what an automation does to its devices.
  return {
    ...action,
    effects: updates.flatMap(({ type, payload }) => (type === "NODE_UPDATE" ? payload : [])),
  };
});
const templates = templatesUpTo(get(createDefaultConfig(), "actions.templatesVersion") as number);
const sample = { home: { id, name, location }, firstName, lastName, nodes, actions, templates };
process.stdout.write(JSON.stringify(sample), () => process.exit());
