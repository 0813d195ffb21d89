import { act } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import { pinSetForUser, setPINForUser } from "@/state/security/people-actions";
import { useEndOf } from "./use-end-of";

function Page({ onEnd }: { onEnd: () => void }) {
  useEndOf("setPIN", onEnd);
  return null;
}

it("acts once the page's own change has ended, and not with one that another page has left behind", () => {
  const onEnd = vi.fn();
  const store = renderInHome(null);
  const setPIN = (userId: string) => store.dispatch(setPINForUser({ userId, pinText: "2222" }));
  setPIN("sara");
  renderOnScreen(store, <Page onEnd={onEnd} />);
  act(() => void store.dispatch(pinSetForUser()));
  expect(onEnd).not.toHaveBeenCalled();
  act(() => void setPIN("rosa"));
  act(() => void store.dispatch(pinSetForUser()));
  expect(onEnd).toHaveBeenCalledTimes(1);
});
