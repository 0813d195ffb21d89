import { act, fireEvent, screen } from "@testing-library/react";
import { Fragment, useState } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/components/button/button";
import { renderInHome } from "@/components/test-home";
import { getVisibleSheetIds } from "@/state/modal-action-sheet/selectors";
import { ActionSheet } from "./action-sheet";
import { ModalActionSheet } from "./modal-action-sheet";
import { ActionSheet as OptionsSheet } from "./options-sheet";

const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));

beforeEach(() => void vi.useFakeTimers());

function TwoSheets() {
  const [open, setOpen] = useState<string[]>([]);
  return ["A", "B"].map((name) => (
    <Fragment key={name}>
      <Button message={`Open ${name}`} onPress={() => setOpen([...open, name])} />
      <ModalActionSheet
        isModalVisible={open.includes(name)}
        buttonText={`Close ${name}`}
        onClose={() => setOpen(open.filter((other) => other !== name))}
      />
    </Fragment>
  ));
}

test("sheets are known to the app while they are open, in the order in which they opened", () => {
  const store = renderInHome(<TwoSheets />);
  const ids = () => getVisibleSheetIds(store.getState());
  press("Open B");
  const [idOfB] = ids();
  press("Open A");
  expect(ids()).toEqual([idOfB, expect.any(String)]);
  press("Close B");
  expect(ids()).toHaveLength(1);
  expect(ids()).not.toContain(idOfB);
  press("Close A");
  expect(ids()).toEqual([]);
});

test.each([
  [60, 0],
  [61, 1],
  [-200, 0],
])("a drag by %i pixels closes it %i times, once it has fallen", (travel, times) => {
  const onClose = vi.fn();
  const onCloseBehind = vi.fn();
  renderInHome(
    <ModalActionSheet isModalVisible onClose={onCloseBehind} isButtonHidden>
      <ModalActionSheet isModalVisible onClose={onClose} buttonText="OK" />
    </ModalActionSheet>,
  );
  Element.prototype.setPointerCapture = () => undefined;
  const button = screen.getByText("OK");
  fireEvent.pointerDown(button, { clientY: 300, isPrimary: true });
  fireEvent.pointerMove(button, { clientY: 300 + travel, buttons: 1 });
  fireEvent.pointerUp(button, { clientY: 300 + travel });
  wait(199);
  expect(onClose).not.toHaveBeenCalled();
  wait(1);
  expect(onClose).toHaveBeenCalledTimes(times);
  expect(onCloseBehind).not.toHaveBeenCalled();
});

test("asks about a person, and cancels with its own button", () => {
  const [remove, onClose] = [vi.fn(), vi.fn()];
  renderInHome(
    <ActionSheet
      isModalVisible
      onClose={onClose}
      title="Remove access?"
      name="grace"
      content={["One", "Two"]}
      buttons={[{ title: "Remove", action: remove }]}
    />,
  );
  for (const text of ["G", "One", "Two"]) expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getByRole("dialog", { name: "Remove access?" })).toBeTruthy();
  press("Cancel");
  expect([remove.mock.calls.length, onClose.mock.calls.length]).toEqual([0, 1]);
  press("Remove");
  expect([remove.mock.calls.length, onClose.mock.calls.length]).toEqual([1, 1]);
});

function DayMenu({ steps }: { steps: string[] }) {
  const [isOpen, setIsOpen] = useState(true);
  const choose = (step: string) => () => {
    steps.push(step);
    setIsOpen(step === "stay");
  };
  const confirm = () => void steps.push("confirm");
  return (
    <>
      <Button message="Open" onPress={() => setIsOpen(true)} />
      <OptionsSheet
        isActionSheetOpen={isOpen}
        onCancel={choose("cancel")}
        options={[
          { label: "Add", icon: "HOME", onPress: choose("add"), isDisabled: true },
          { label: "Delete", icon: "CLOSE", onPress: choose("delete"), onPressAfterDismiss: confirm },
          { label: "Stay", icon: "CLOSE", onPress: choose("stay"), onPressAfterDismiss: confirm },
        ]}
      />
    </>
  );
}

test("an option acts at once, what may not lie over the sheet once that has gone", () => {
  const steps: string[] = [];
  renderInHome(<DayMenu steps={steps} />);
  press("Add");
  press("Delete");
  wait(199);
  expect(steps).toEqual(["delete"]);
  wait(1);
  expect(steps.splice(0)).toEqual(["delete", "confirm"]);

  press("Open");
  press("Stay");
  press("Cancel");
  wait(200);
  expect(steps).toEqual(["stay", "cancel"]);
});
