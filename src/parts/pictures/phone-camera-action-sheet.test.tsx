import { act, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import * as camera from "@/phone/choose-photo";
import { showDialog } from "@/phone/dialogs";
// The sheet fetches it for a picture, which would take time.
import "./crop-photo";
import { PhoneCameraActionSheet } from "./phone-camera-action-sheet";

vi.mock("@/phone/choose-photo");
vi.mock("@/phone/dialogs");

const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole("button", { name })));

let steps: unknown[];
beforeEach(() => {
  steps = [];
  vi.mocked(camera.choosePhoto).mockResolvedValue(new Image());
});

const openSheet = (canDelete: boolean) =>
  renderInHome(
    <PhoneCameraActionSheet
      isVisible
      closeActionSheet={() => steps.push("close")}
      onSubmitPicture={(picture) => steps.push(picture)}
      onDeletePicture={canDelete ? () => steps.push("delete") : undefined}
      title={{ id: "title", defaultMessage: "Photo" }}
    />,
  );

it.each([
  [3_000_000, ["close", { pictureBase64: "AAAA", uri: "data:" }], 0],
  [3_000_001, ["close"], 1],
])("hands on a picture of %i bytes, or says that it is too big", async (size, expected, alerts) => {
  vi.mocked(camera.cutPhoto).mockReturnValue({ pictureBase64: "AAAA", uri: "data:", size });
  openSheet(false);
  await press("Take new photo");
  expect(camera.choosePhoto).toHaveBeenLastCalledWith("camera");
  fireEvent.click(await screen.findByRole("button", { name: "Use photo" }));
  expect(steps).toEqual(expected);
  expect(showDialog).toHaveBeenCalledTimes(alerts);
});

it("offers to remove the picture that there is, and closes before it does", async () => {
  openSheet(true);
  screen.getByRole("button", { name: "Take a photo" });
  await press("Remove profile image");
  expect(steps).toEqual(["close", "delete"]);
});
