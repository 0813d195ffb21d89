/*
 * Sets up a smart meter bridge, once by scanning the code on its back and once by joining its
 * network by hand. For the scan, a QR code is drawn into a one-frame video file, which Chromium
 * shows as its camera. The film therefore has to exist before openPhones gets the browser's
 * arguments. Both tests then share begin, which links the energy account and stops where the
 * bridge's own network is needed.
 */
import { mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import encodeQR from "qr";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, signInOn } from "./phone";

const WIDTH = 640;
const HEIGHT = 480;

/** A film for the browser's camera, in which nothing but the code is to be seen. */
function filmCode(text: string): string {
  // The raw form is a grid of booleans, true for a dark cell.
  const code = encodeQR(text, "raw");
  // Whole pixels for each cell, with at least 40 left free above and below. A grid of 29 cells
  // gets floor(400 / 29) = 13 pixels a cell, 377 in all, and so begins 131 from the left and 51
  // from the top.
  const scale = Math.floor((HEIGHT - 80) / code.length);
  const [left, top] = [WIDTH, HEIGHT].map((length) => Math.floor((length - code.length * scale) / 2));
  // One byte of brightness for each pixel, all light at first. Only the dark cells are painted
  // over.
  const light = Buffer.alloc(WIDTH * HEIGHT, 235);
  for (const [y, row] of code.entries()) {
    for (const [x, isDark] of row.entries()) {
      for (let line = 0; isDark && line < scale; line += 1) {
        // The bytes lie row after row, so a pixel is found at its row times WIDTH plus its column.
        // Each pass fills one line of one cell.
        const start = ((top ?? 0) + y * scale + line) * WIDTH + (left ?? 0) + x * scale;
        light.fill(16, start, start + scale);
      }
    }
  }
  // In 4:2:0 the two colour planes have a quarter of the pixels each, together half a byte for
  // each pixel. The middle value 128 means no colour.
  const colours = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const path = join(mkdtempSync(join(tmpdir(), "code-")), "code.y4m");
  const header = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F5:1 Ip A1:1 C420jpeg\n`;
  // The format wants this order: header, frame mark, brightness, then colour. A plane of the wrong
  // size would break the frame.
  writeFileSync(path, Buffer.concat([Buffer.from(`${header}FRAME\n`), light, colours]));
  return path;
}

/**
 * The code carries the network's name and password as JSON, and the app joins the bridge's network
 * with them.
 */
const film = filmCode(JSON.stringify({ SSID: "GEO CAD 0417", Password: "041704170417" }));
const phone = openPhones({
  browserArgs: [
    "--use-fake-ui-for-media-stream",
    "--use-fake-device-for-media-stream",
    `--use-file-for-fake-video-capture=${film}`,
  ],
});

/** Comes to the page on which the bridge opens its network. */
async function begin() {
  const { page } = phone;
  await signInOn(page, "ios", "new@example.com");
  await press(page, /^Smart meter bridge/, "Get started", "Accept and link account");
  await press(page, "Link account with Kelvane Energy");
  await page.getByLabel("Email", { exact: true }).fill("customer@example.com");
  await page.getByLabel("Password", { exact: true }).last().fill("simulated-home");
  await press(page, "Sign in", "Continue with your energy display", "Next", "Next");
  await see(page, "Enable the Bridge's Wi-Fi network");
}

async function giveWifi(password: string) {
  await phone.page.getByLabel("Enter the password").fill(password);
  await press(phone.page, "Next");
}

it("sets up a bridge by the code on its back, also after a wrong password", async () => {
  const { page } = phone;
  await begin();
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Next", "Scan QR Code", "Allow", "Join");
  await see(page, "Select your home Wi-Fi network");
  await press(page, "Marsh Home");
  await giveWifi("wrong");
  await see(page, "Incorrect password");
  await press(page, "Re-enter password");
  await giveWifi("simulated-wifi");
  await see(page, "Your Bridge setup is complete");
  await press(page, "Exit Bridge setup");
  await page.getByText("Energy display").last().click();
  await see(page, "Current power usage");
  // The log must show that the app spoke to the bridge at its local address, yet hold neither the
  // home's Wi-Fi password nor the bridge's own.
  const log = JSON.stringify(await home.log());
  expect(log).toContain("192.168.4.1");
  expect(log).not.toMatch(/simulated-wifi|041704170417/);
});

it("tells of a bridge that belongs to others, which was joined by hand", async () => {
  const { page } = phone;
  // The digits match the network joined further down, which ties that network to a bridge that is
  // already taken.
  await home.putOut({ kind: "bridge", code: "0999", isTaken: true });
  await begin();
  await press(page, "Next", "Connect manually");
  await see(page, "Connect your phone to the Bridge");
  // Joins the network in the phone's place, as a user would in its settings. The app has to notice
  // this and go on by itself.
  await home.joinNetwork("GEO CAD 0999");
  await see(page, "Select your home Wi-Fi network");
  await press(page, "Library", "Connect", "Next");
  await see(page, "Bridge already registered");
  await press(page, "Help", "Exit setup");
  await see(page, "Choose from an option below");
});
