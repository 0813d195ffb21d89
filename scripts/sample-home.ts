import { firstAccounts, firstHomes } from "../simulator/first-state";
import { LocalHome } from "../simulator/simulated-home";

// Prints the home with every kind of device as it starts, for the visitors who try the app without an account.
const home = new LocalHome();
const [{ id = "", name = "", location } = {}] = firstHomes();
const [{ firstName, lastName } = { firstName: "", lastName: "" }] = firstAccounts();
// Without topics no node is looked for at a hub.
const nodes = home.graph.all(id).map(({ brokers: _, ...node }) => node);
process.stdout.write(JSON.stringify({ home: { id, name, location }, firstName, lastName, nodes }), () =>
  process.exit(),
);
