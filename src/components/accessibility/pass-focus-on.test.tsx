import { fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { View } from "react-native";
import { expect, test } from "vitest";
import { Button } from "@/components/button/button";
import { TextMedium5 } from "@/theme/text";

/** Each press shows the next of the texts, of which some are titles of a new page. */
function Steps({ texts, titles }: { texts: string[]; titles: string[] }) {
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

test("a button that is closed for a moment keeps the focus", () => {
  const { rerender } = render(<Button message="Save" />);
  screen.getByRole("button", { name: "Save" }).focus();
  rerender(<Button message="Save" isDisabled />);
  (document.activeElement as HTMLElement).blur();
  rerender(<Button message="Save" />);
  expect(document.activeElement).toBe(screen.getByRole("button", { name: "Save" }));
});
