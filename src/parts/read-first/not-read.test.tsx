import { act, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import { setIsOnline } from "@/state/network/actions";
import { NotRead } from "./not-read";

it("names the phone's network as the reason only while that is missing", () => {
  const store = renderInHome(<NotRead onRetry={() => undefined} />);
  expect(screen.getByRole("alert").textContent).toMatch(/Please try again in a few minutes\./);
  act(() => void store.dispatch(setIsOnline(false)));
  expect(screen.getByRole("alert").textContent).toMatch(/Your phone has no internet connection\./);
});
