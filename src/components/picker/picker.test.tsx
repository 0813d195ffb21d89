import { act, fireEvent, screen } from "@testing-library/react";
import { useState } from "react";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { Button } from "@/components/button/button";
import { renderInHome } from "@/components/test-home";
import { MultiSelectPickerModal } from "./multi-select-picker-modal";
import { Picker } from "./picker";
import { PickerModal } from "./picker-modal";
import { SelectPickerModal } from "./select-picker-modal";

const option = (value: number) => ({
  value,
  label: { id: "test.minutes", defaultMessage: "{value} minutes", values: { value } },
});
const options = [30, 60, 90, 120].map(option);

const onValueChange = vi.fn();
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const turn = (key: string) => fireEvent.keyDown(screen.getByRole("listbox"), { key });
const selected = () => screen.queryByRole("option", { selected: true })?.textContent;

beforeEach(() => onValueChange.mockClear());

function Reminder(props: { selectedValue?: number; initialValueIndex?: number; others?: typeof options }) {
  const { others = options, ...choice } = props;
  const [isOpen, setIsOpen] = useState(true);
  const [shown, setShown] = useState(options);
  return (
    <>
      <Button message="Open" onPress={() => setIsOpen(true)} />
      <Button message="Change options" onPress={() => setShown(others)} />
      <SelectPickerModal
        {...choice}
        options={shown}
        isModalVisible={isOpen}
        onClose={() => setIsOpen(false)}
        onValueChange={onValueChange}
      />
    </>
  );
}

test.each([
  [{}, 30, 0],
  [{ selectedValue: 60 }, 60, 1],
  [{ selectedValue: 45 }, 45, 0],
  [{ selectedValue: 60, initialValueIndex: 3 }, 60, 3],
])("starts with %o at %i", (choice, value, index) => {
  renderInHome(<Reminder {...choice} />);
  press("Done");
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith(value, index);
});

test("keeps a choice to itself until the user is done, also over a closing", () => {
  renderInHome(<Reminder selectedValue={30} />);
  turn("ArrowDown");
  press("Close");
  press("Open");
  expect(selected()).toBe("60 minutes");
  expect(onValueChange).not.toHaveBeenCalled();
  turn("End");
  press("Done");
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith(120, 3);
});

test.each([
  ["in another order leave the choice", options.toReversed(), "60 minutes"],
  ["with other values start it afresh", options.slice(0, 3), "30 minutes"],
])("options %s", (_, others, expected) => {
  renderInHome(<Reminder selectedValue={30} others={others} />);
  turn("ArrowDown");
  press("Change options");
  expect(selected()).toBe(expected);
});

const ITEM = 44;

/** A wheel that the test moves. */
function openWheel() {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  renderInHome(<Reminder selectedValue={30} />);
  const wheel = screen.getByRole("listbox");
  const moveTo = (place: number) => {
    wheel.scrollTop = place * ITEM;
    fireEvent.scroll(wheel);
    act(() => vi.advanceTimersByTime(500));
  };
  return { wheel, moveTo };
}

test("keeps a pressed option while the wheel still rolls, until the user turns it again", () => {
  const { wheel, moveTo } = openWheel();
  fireEvent.click(screen.getByRole("option", { name: "90 minutes" }));
  moveTo(2);
  moveTo(1);
  expect(selected()).toBe("90 minutes");
  expect(wheel.scrollTop).toBe(2 * ITEM);
  fireEvent.wheel(wheel);
  moveTo(1);
  expect(selected()).toBe("60 minutes");
});

test("tells the user's turning from its own, however slow that is", () => {
  const { wheel, moveTo } = openWheel();
  // From here on, it only sets out for where it shall stand.
  const scroll = ({ top = 0, behavior }: ScrollToOptions) => {
    if (behavior !== "smooth") wheel.scrollTop = top;
  };
  Object.assign(wheel, { scroll });
  fireEvent.touchMove(wheel);
  moveTo(1);
  expect(selected()).toBe("60 minutes");

  turn("End");
  moveTo(2);
  expect(selected()).toBe("120 minutes");
  expect(wheel.scrollTop).toBe(3 * ITEM);

  turn("Home");
  fireEvent.touchMove(wheel);
  moveTo(2);
  expect(selected()).toBe("90 minutes");
});

test("takes what stands in the middle from a wheel that still turns", () => {
  const { wheel } = openWheel();
  fireEvent.touchMove(wheel);
  wheel.scrollTop = 2 * ITEM;
  press("Done");
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith(90, 2);
});

/** Must last for some time. */
function Boost({ onSave }: { onSave: () => void }) {
  const [minutes, setMinutes] = useState(30);
  return (
    <PickerModal
      isModalVisible
      onClose={() => undefined}
      onSave={onSave}
      shouldDisableDoneButton={minutes === 0}
    >
      <Picker options={[0, 30].map(option)} selectedValue={minutes} onValueChange={setMinutes} />
    </PickerModal>
  );
}

test("is not done when a wheel still turns to what can't be chosen", () => {
  const onSave = vi.fn();
  renderInHome(<Boost onSave={onSave} />);
  const wheel = screen.getByRole("listbox");
  fireEvent.touchMove(wheel);
  wheel.scrollTop = 0;
  press("Done");
  expect(onSave).not.toHaveBeenCalled();
  expect(selected()).toBe("0 minutes");
});

test("several pickers tell all their values in order", () => {
  const pickers = ["From", "To"].map((title, place) => ({
    title,
    options,
    selectedValue: options[place]?.value,
  }));
  renderInHome(
    <MultiSelectPickerModal
      isModalVisible
      onClose={() => undefined}
      pickers={pickers}
      onValueChange={onValueChange}
    />,
  );
  fireEvent.keyDown(screen.getByRole("listbox", { name: "To" }), { key: "ArrowDown" });
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith([30, 90]);
});
