import { createServer } from "vite";
import { PASSWORD } from "../simulator/first-state";
import { startSimulatedHome } from "../simulator/server";
import { ports } from "./ports";

/** Starts the app and its simulated home in one process, so that both end with it. */
async function start() {
  await startSimulatedHome({ port: ports.home });
  const app = await createServer({
    // A browser that fetches a thousand modules one by one takes three times as long.
    experimental: { bundledDev: true },
    build: { rolldownOptions: { input: ["index.html", "e2e/kit.html"] } },
  });
  await app.listen();
  console.log(`The app runs at http://localhost:${app.config.server.port}`);
  console.log(`Its simulated home runs at http://localhost:${ports.home}`);
  console.log(`Sign in as owner@example.com with the password ${PASSWORD}`);
}

start().catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === "EADDRINUSE";
  console.error(isTaken ? `Port ${ports.home} is already in use` : error.message);
  process.exit(1);
});
