/*
 * Renders the page templates of the set-up journeys and uses them as a person would, by pressing,
 * typing and reading. The small helpers below find buttons by their visible name and read the text
 * of the whole document. Each test renders its own page and hands in mock functions, whose calls
 * show what the template passed on.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { CellSelectionList } from "./cell-selection-list";
import { FormScreen } from "./form-screen";
import { ImageList, SingleLineImage } from "./image-list";
import { SectionListScreen } from "./section-list-screen";
import { StepButtons } from "./step-buttons";

/**
 * The id is made from the words, so different texts get different ids. Templates such as
 * CellSelectionList use the id as the key of a row.
 */
const text = (defaultMessage: string) => ({ id: `test.${defaultMessage}`, defaultMessage });
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const shown = () => document.body.textContent ?? "";
/**
 * Accepts the native attribute as well as aria-disabled, so the tests don't depend on how the
 * button marks itself as closed.
 */
const isClosed = (name: string) =>
  screen.getByRole<HTMLButtonElement>("button", { name }).matches(":disabled, [aria-disabled=true]");

it("takes texts as they are typed, once every field holds one", () => {
  const save = vi.fn();
  render(
    <FormScreen title="Place" inputs={[{ id: "room" }, { id: "name" }]} save={save} buttonText="Next" />,
  );
  const [room, name] = screen.getAllByRole("textbox");
  const type = (field: HTMLElement | undefined, value: string) =>
    field && fireEvent.change(field, { target: { value } });
  type(room, "Loft");
  expect(isClosed("Next")).toBe(true);
  // Blanks count as a text: only a field that is quite empty keeps the button closed.
  type(name, "  ");
  expect(isClosed("Next")).toBe(false);
  type(room, "");
  expect(isClosed("Next")).toBe(true);
  const pressEnter = () => name && fireEvent.keyDown(name, { key: "Enter" });
  // The room is empty at this point, so Enter must not save. The check for exactly one call, made
  // after the button is pressed, would fail if it did.
  pressEnter();
  type(room, " Attic");
  press("Next");
  // The texts arrive as typed, with the leading blank of " Attic" and the blanks of the name still
  // there.
  const wanted = { room: " Attic", name: "  " };
  expect(save).toHaveBeenCalledExactlyOnceWith(wanted);
  // With both fields filled Enter saves just as the button does, hence a second call with the same
  // values.
  pressEnter();
  expect(save.mock.calls).toEqual([[wanted], [wanted]]);
});

it("shows that a button is at work, which takes no presses meanwhile", () => {
  const save = vi.fn();
  render(<StepButtons buttons={[{ text: "Save", onPress: save, isDisabled: true, isLoading: true }]} />);
  press("Save");
  // Although isDisabled is set too, a button at work is not marked as closed. It only ignores the
  // press.
  expect([save.mock.calls.length, isClosed("Save")]).toEqual([0, false]);
});

it("acts on a choice at once", () => {
  const choose = vi.fn();
  render(<CellSelectionList title="Where?" options={[{ text: text("Hallway"), onPress: choose }]} />);
  press("Hallway");
  expect(choose).toHaveBeenCalledOnce();
});

it.each(["TOP", "BOTTOM"] as const)("puts the paragraphs of a list at the %s", (contentPosition) => {
  render(
    <ImageList
      title="Box"
      content={["Closing words"]}
      contentPosition={contentPosition}
      options={[{ text: "Screws", image: <svg /> }]}
      buttons={[]}
    />,
  );
  const isAfter = shown().indexOf("Closing words") > shown().indexOf("Screws");
  expect(isAfter).toBe(contentPosition === "BOTTOM");
});

it("puts a picture before its text, or after it", () => {
  const picture = <svg data-testid="picture" />;
  const { rerender } = render(<SingleLineImage text="Drill" image={picture} />);
  const isPictureFirst = () => {
    // The result is a set of bits. DOCUMENT_POSITION_FOLLOWING is set when the text, which is the
    // argument, comes after the picture.
    const order = screen.getByTestId("picture").compareDocumentPosition(screen.getByText("Drill"));
    return Boolean(order & Node.DOCUMENT_POSITION_FOLLOWING);
  };
  expect(isPictureFirst()).toBe(true);
  rerender(<SingleLineImage text="Drill" image={picture} flipLayout />);
  expect(isPictureFirst()).toBe(false);
});

it("folds several tips, and shows a single one with the words between asterisks bold", () => {
  const tips = ["First", "Second"].map(text);
  render(
    <SectionListScreen
      content={[
        { title: "Safety", tip: tips },
        { title: "Power", description: [text("Use **two** hands")], tip: [text("Only tip")] },
      ]}
    />,
  );
  // textContent joins the bold word to its neighbours, so this matches only if the asterisks are
  // gone.
  expect(shown()).toContain("Use two hands");
  expect(shown()).toContain("Only tip");
  expect(shown()).not.toContain("Second");
  press("Read more");
  expect(shown()).toContain("Second");
  expect(screen.getAllByRole("button")).toHaveLength(2);
});
