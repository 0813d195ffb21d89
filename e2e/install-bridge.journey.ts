import { mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import encodeQR from "qr";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, signIn } from "./phone";

const WIDTH = 640;
const HEIGHT = 480;

/** A film for the browser's camera, in which nothing but the code is to be seen. */
function filmCode(text: string): string {
  const code = encodeQR(text, "raw");
  const scale = Math.floor((HEIGHT - 80) / code.length);
  const [left, top] = [WIDTH, HEIGHT].map((length) => Math.floor((length - code.length * scale) / 2));
  const light = Buffer.alloc(WIDTH * HEIGHT, 235);
  for (const [y, row] of code.entries()) {
    for (const [x, isDark] of row.entries()) {
      for (let line = 0; isDark && line < scale; line += 1) {
        const start = ((top ?? 0) + y * scale + line) * WIDTH + (left ?? 0) + x * scale;
        light.fill(16, start, start + scale);
      }
    }
  }
  const colours = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const path = join(mkdtempSync(join(tmpdir(), "code-")), "code.y4m");
  const header = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F5:1 Ip A1:1 C420jpeg\n`;
  writeFileSync(path, Buffer.concat([Buffer.from(`${header}FRAME\n`), light, colours]));
  return path;
}

const film = filmCode(JSON.stringify({ SSID: "GEO CAD 0417", Password: "041704170417" }));
const phone = openPhones({
  browserArgs: [
    "--use-fake-ui-for-media-stream",
    "--use-fake-device-for-media-stream",
    `--use-file-for-fake-video-capture=${film}`,
  ],
});

const press = (...names: (string | RegExp)[]) =>
  names.reduce(
    (done, name) => done.then(() => phone.page.getByRole("button", { name, exact: true }).last().click()),
    Promise.resolve(),
  );
const see = (text: string) => phone.page.getByText(text).waitFor();

/** Comes to the page on which the bridge opens its network. */
async function begin() {
  const { page } = phone;
  await page.goto(`${page.url()}?phone=ios`);
  await signIn(page, "new@example.com");
  await press("Allow", /^Smart meter bridge/, "Get started", "Accept and link account");
  await press("Link your Kelvane Energy account");
  await page.getByLabel("Email", { exact: true }).fill("customer@example.com");
  await page.getByLabel("Password", { exact: true }).last().fill("simulated-home");
  await press("Sign in", "Continue with your energy display", "Next", "Next");
  await see("Enable the Bridge's Wi-Fi network");
}

async function giveWifi(password: string) {
  await phone.page.getByLabel("Enter the password").fill(password);
  await press("Next");
}

it("sets up a bridge by the code on its back, also after a wrong password", async () => {
  const { page } = phone;
  await begin();
  expect(await findFaults(page)).toEqual([]);
  await press("Next", "Scan QR Code", "Allow", "Join");
  await see("Select your home Wi-Fi network");
  await press("Marsh Home");
  await giveWifi("wrong");
  await see("Incorrect password");
  await press("Re-enter password");
  await giveWifi("simulated-wifi");
  await see("Your Bridge setup is complete");
  await press("Exit Bridge setup");
  await page.getByText("Energy display").last().click();
  await see("Current power usage");
  const log = JSON.stringify(await home.log());
  expect(log).toContain("192.168.4.1");
  expect(log).not.toMatch(/simulated-wifi|041704170417/);
});

it("tells of a bridge that belongs to others, which was joined by hand", async () => {
  await home.putOut({ kind: "bridge", code: "0999", isTaken: true });
  await begin();
  await press("Next", "Connect manually");
  await see("Connect your phone to the Bridge");
  await home.joinNetwork("GEO CAD 0999");
  await see("Select your home Wi-Fi network");
  await press("Library", "Connect", "Next");
  await see("Bridge already registered");
  await press("Help", "Exit setup");
  await see("Choose from an option below");
});
