/*
 * Walks the sensor's completion chart by pressing real buttons, then checks which state it ends
 * in. The chart runs on its own in a Run, and the page for its current state is rendered afresh
 * for each press. The cases cover the room and placement questions, then the ways on from the test
 * page.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { contactSensorCompleteMachine } from "@/state/install-security/completions";
import { Run } from "@/state/journeys/run-chart";
import { createTestStore } from "@/state/nodes/test-store";
import { contactSensorMatchComponents } from "./completion";

/** Presses buttons from the first page on, each on the page to which the one before it has led. */
function walk(...names: string[]) {
  const run = new Run(contactSensorCompleteMachine);
  run.start();
  for (const name of names) {
    // Looked up again in each round, because the click before it may have moved the chart to
    // another state.
    const Page = contactSensorMatchComponents(run.getState(), run.send);
    const { unmount } = renderOnScreen(createTestStore(), <Page />);
    fireEvent.click(screen.getByRole("button", { name }));
    // Two pages may both have a button such as "Next", and getByRole throws when it finds more
    // than one match.
    unmount();
  }
  return run.getState();
}

it.each([
  [["Hallway", "Door", "Front door"], "Door"],
  [["Hallway", "Window"], undefined],
])("asks of a door which one it is, and of a window nothing: %j", (names, securityPlacement) => {
  const { name, context } = walk(...names);
  expect(name).toBe("TEST");
  // Spreading undefined adds no key, so the window row compares the location alone.
  expect(context).toMatchObject({ location: "Hallway", ...(securityPlacement && { securityPlacement }) });
});

it.each([
  [["The light flashes", "Fitting guide", "Next"], "TEST_AGAIN"],
  [["Test later", "Fitting guide", "Next"], "TEST_AGAIN"],
  [["No light"], "HELLO"],
])("goes on from the test by what the user has seen: %j", (names, page) => {
  expect(walk("Kitchen", "Window", ...names).name).toBe(page);
});
