import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { SecurityAppTutorials } from "./video-tutorials";

test("plays the tutorial that was pressed", () => {
  const showModal = vi.spyOn(corvelNavigate, "showModal").mockResolvedValue();
  renderInHome(<SecurityAppTutorials />);
  const videos = screen.getAllByRole("button").filter((button) => button.querySelector("img"));
  expect(videos).toHaveLength(12);
  fireEvent.click(screen.getByRole("button", { name: /Using your keypad/ }));
  const video = expect.objectContaining({
    title: "Using your keypad",
    videoId: expect.stringMatching(/^\w{11}$/),
  });
  expect(showModal).toHaveBeenCalledExactlyOnceWith(screenIds.youtubeModal, { video });
});
