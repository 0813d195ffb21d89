import { buildApp } from "./build-app";
import { launchChromium } from "./chromium";

export default async function setUp() {
  // Says at once how to get a browser where there is none.
  await (await launchChromium()).close();
  await buildApp("e2e");
}
