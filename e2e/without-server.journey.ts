import { createServer, type Server } from "node:http";
import { expect, it, onTestFinished } from "vitest";
import { cacheFolder, ports } from "../scripts/ports";
import { startStaticServer } from "../scripts/static-server";
import { openDial, openPhones, signIn } from "./phone";

const phone = openPhones();
/** Beside the server of the other journeys, since this one ends. */
const PORT = ports.benchPages;

async function close(server: Server) {
  server.closeAllConnections();
  await new Promise((resolve) => server.close(resolve));
}

it("starts again without a network, and while its server is in trouble", async () => {
  const { context, page: first } = phone;
  await first.close();
  const server = await startStaticServer(cacheFolder("e2e"), PORT);
  const page = await context.newPage();
  await page.goto(`http://localhost:${PORT}`);
  await signIn(page);
  await page.getByText("Downstairs").waitFor();
  await page.evaluate("navigator.serviceWorker.ready.then(() => undefined)");
  await page.waitForTimeout(1500);
  await page.close();
  await close(server);

  await context.setOffline(true);
  const next = await context.newPage();
  await next.goto(`http://localhost:${PORT}`);
  await openDial(next);

  await context.setOffline(false);
  const troubled = createServer((_, response) => response.writeHead(503).end("Come back later")).listen(PORT);
  onTestFinished(() => close(troubled));
  const answer = await next.reload();
  expect(answer?.status()).toBe(200);
  await next.getByRole("link", { name: "Downstairs" }).waitFor();
});
