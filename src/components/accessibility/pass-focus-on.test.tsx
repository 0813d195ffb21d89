/*
 * Replaces or disables a focused button and checks where the focus is afterwards. The button has
 * to be focused first, since only a control that has the focus passes it on, and the arrival of
 * the focus notes the page's title. The next place is chosen in a microtask after the change or,
 * if something is awaited, once that can be used.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { Button } from "@/components/button/button";
import { TextMedium5 } from "@/theme/text";
import { Touchable } from "./touchable";

/** Each press shows the next of the texts, of which some are titles of a new page. */
function Steps({ texts, titles }: { texts: string[]; titles: string[] }) {
  // `place` keys the button, so a press replaces it. The heading is keyed by its text: "Heating"
  // twice keeps the element, while "Name the hub" makes a new one, which counts as a new title.
  const [place, setPlace] = useState(0);
  return (
    <View role="main">
      <TextMedium5 key={titles[place]} role="heading">
        {titles[place]}
      </TextMedium5>
      <View>
        <Button key={place} message={texts[place]} onPress={() => setPlace(place + 1)} />
      </View>
      <Button message="Help" />
    </View>
  );
}

test.each([
  ["to what stands in its place", ["Heating", "Heating"], "Stop"],
  ["to the title of a new step", ["Find the hub", "Name the hub"], "Name the hub"],
])("the focus of a button that goes away passes %s", async (_, titles, expected) => {
  render(<Steps texts={["Boost", "Stop"]} titles={titles} />);
  const button = screen.getByRole("button", { name: "Boost" });
  button.focus();
  fireEvent.click(button);
  await Promise.resolve();
  expect(document.activeElement?.textContent).toBe(expected);
});

test("the focus passes to the beginning of a part that has come in a button's place", async () => {
  // The page's heading stays the same element, so it is no new title. The part below has a new
  // key, and its heading with `tabIndex` -1 is preferred to "OK".
  const page = "Kitchen";
  const draw = (title: string, button: string) => (
    <View role="main">
      <TextMedium5 role="heading">{page}</TextMedium5>
      <View key={title}>
        <View role="heading" tabIndex={-1}>
          <TextMedium5>{title}</TextMedium5>
        </View>
        <Button message={button} />
      </View>
    </View>
  );
  const { rerender } = render(draw("Calibrating", "Stop"));
  screen.getByRole("button", { name: "Stop" }).focus();
  rerender(draw("Calibration complete", "OK"));
  await Promise.resolve();
  expect(document.activeElement?.textContent).toBe("Calibration complete");
});

test("the focus waits until what comes in a button's place can be used", async () => {
  const draw = (message: string, isDisabled?: boolean) => (
    <View role="main">
      <Button message="Advance" />
      <View>
        <Button key={message} message={message} isDisabled={isDisabled} />
      </View>
    </View>
  );
  const { rerender } = render(draw("Stop"));
  screen.getByRole("button", { name: "Stop" }).focus();
  // A disabled newcomer is waited for, although "Advance" could take the focus at once.
  rerender(draw("Boost", true));
  await Promise.resolve();
  expect(document.activeElement).toBe(document.body);
  // The change of `disabled` wakes a mutation observer, whose callback runs later, hence
  // `waitFor`.
  rerender(draw("Boost"));
  await vi.waitFor(() => expect(document.activeElement?.textContent).toBe("Boost"));
});

test("the focus waits for what a spinner stands for, though neither that nor the button of another place has a text", async () => {
  // By text alone "Back" and the spinner would share an empty name, the spinner would pass for an
  // old element, and the focus would move on without waiting. Their `aria-label` tells them apart.
  const draw = (content: ReactNode) => (
    <View role="main">
      <Touchable a11y={{ label: "Back", role: "button" }} />
      <View>{content}</View>
      <Button message="Today" />
    </View>
  );
  const { rerender } = render(draw(<Button message="Go live" />));
  screen.getByRole("button", { name: "Go live" }).focus();
  rerender(draw(<View key="spinner" role="status" aria-label="Loading" />));
  await Promise.resolve();
  expect(document.activeElement).toBe(document.body);
  rerender(draw(<Touchable key="stop" a11y={{ label: "Stop", role: "button" }} />));
  await vi.waitFor(() => expect(document.activeElement?.getAttribute("aria-label")).toBe("Stop"));
});

test("a button that is closed for a moment keeps the focus", () => {
  const { rerender } = render(<Button message="Save" />);
  screen.getByRole("button", { name: "Save" }).focus();
  rerender(<Button message="Save" isDisabled />);
  // Does what a browser does to a disabled element. It has to come after the rerender, in which
  // the button notes that it had the focus.
  (document.activeElement as HTMLElement).blur();
  rerender(<Button message="Save" />);
  expect(document.activeElement).toBe(screen.getByRole("button", { name: "Save" }));
});
