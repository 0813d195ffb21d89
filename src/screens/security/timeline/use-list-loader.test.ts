import { act, renderHook } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { useListLoader } from "./use-list-loader";

const finishOf = (request: ReturnType<typeof vi.fn>) => act(() => request.mock.lastCall?.[0].finished());

test("loads one page at a time, and none after the last", () => {
  const refreshEvents = vi.fn();
  const loadNextPage = vi.fn();
  const { result, rerender } = renderHook(
    (hasMore: boolean) => useListLoader({ refreshEvents, loadNextPage, hasMore }),
    { initialProps: true },
  );
  act(() => {
    result.current.loadNextPage();
    result.current.loadNextPage();
  });
  expect(loadNextPage).toHaveBeenCalledTimes(1);
  expect(result.current.isLoadingPage).toBe(true);
  finishOf(loadNextPage);
  expect(result.current.isLoadingPage).toBe(false);

  rerender(false);
  act(() => result.current.loadNextPage());
  expect(loadNextPage).toHaveBeenCalledTimes(1);

  act(() => result.current.refresh({ filters: ["report"] }));
  expect(refreshEvents.mock.lastCall?.[0]).toMatchObject({ filters: ["report"] });
  expect(result.current.isRefreshing).toBe(true);
  finishOf(refreshEvents);
  expect(result.current.isRefreshing).toBe(false);
});
