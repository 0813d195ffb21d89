import { lazy, type ReactNode, Suspense } from "react";
import { useSelector } from "react-redux";
import { AwaitedCode } from "@/components/progress/awaited-code";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { loadCode } from "@/phone/installed-app";
import { getIsActive } from "@/state/holiday-mode/selectors";

const HolidayPage = lazy(async () => {
  const load = screens.get(screenIds.holidayMode);
  if (!load) throw new Error("There is no holiday page");
  return { default: await loadCode(load) };
});

/** Around what controls heating or hot water: while the home has a holiday, the holiday page stands in its place. */
export function HolidayMode({ children }: { children: ReactNode }) {
  const isActive = useSelector(getIsActive);
  if (!isActive) return children;
  return (
    <Suspense fallback={<AwaitedCode />}>
      <HolidayPage />
    </Suspense>
  );
}
