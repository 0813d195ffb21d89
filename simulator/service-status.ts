import { Refusal, type Routes } from "./router";
import type { SimulatedHome } from "./simulated-home";

const PARTS = ["Corvel app", "Heating", "Lights and plugs", "Cameras", "Keepward", "Voice assistants"];

/** What the service says of itself as long as all goes well. */
export const firstServiceStatus = (): object => ({
  status: { indicator: "none", description: "All systems operational" },
  components: PARTS.map((name) => ({ name, status: "operational" })),
});

/** The page with the state of the service, which others run. It knows no accounts. */
export const serviceStatusRoutes = (home: SimulatedHome): Routes => ({
  "GET /status": () => home.serviceStatus,

  "POST /control/status"({ body }) {
    if (typeof body !== "object" || body === null) {
      throw new Refusal(400, "INVALID", "A summary has a `status` with its `description`, and `components`");
    }
    home.serviceStatus = body;
  },
});
