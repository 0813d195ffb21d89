import "fake-indexeddb/auto";
import { cleanup, configure } from "@testing-library/react";
import { afterEach, beforeAll } from "vitest";
import { PersistenceManager } from "@/storage/persistence-manager";

// A busy machine may take longer than a second to show something.
configure({ asyncUtilTimeout: 30_000 });

// A workflow that finds no storage fails and starts again for as long as the tests run.
beforeAll(() => PersistenceManager.open());

afterEach(() => {
  cleanup();
  // Some tests end the page.
  window.dispatchEvent(new Event("pageshow"));
});
