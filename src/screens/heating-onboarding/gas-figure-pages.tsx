/*
 * Connects the form for one figure with the stored gas tariff, once each for unit price, standing
 * charge and annual use. During the set-up the pages follow one another in this order: the unit
 * price is handed to the next page unsaved, the standing charge page stores both, and the annual
 * use is stored by itself. With isEdit a page stores its own number, and then a toast appears, the
 * heating costs are requested again and the caller is told.
 */
import { useDispatch, useSelector } from "react-redux";
import { RATES } from "@/api/energy-tariffs";
import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { requestToast } from "@/state/alerts/actions";
import { putConsumption, putGasTariff, updateGasTariff } from "@/state/energy-tariffs/actions";
import { useGasFigures } from "@/state/energy-tariffs/use-gas-figures";
import { requestAllHeatingCosts } from "@/state/heating-costs/request-all";
import { screenIds as views } from "@/state/heating-onboarding/tracking";
import { getHomeZone } from "@/state/hub/selectors";
import { generic } from "@/texts/feedback";
import { FigurePage } from "./figure-page";
import { figureMessages as messages } from "./tariff-messages";
import { useStoring } from "./use-storing";

interface FigureProps {
  /** Only this number is changed. */
  isEdit?: boolean;
  /** Called once that is stored. */
  onUpdated?: () => void;
}

/** Ends the change of a single number. The forecast follows it. */
function useUpdated(onUpdated?: () => void) {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  // Meant to run after storing, since the costs requested here should be worked out from the new
  // number.
  return () => {
    const { id } = generic.UPDATE_SUCCESSFUL;
    dispatch(requestToast({ id, message: generic.UPDATE_SUCCESSFUL, isHappy: true }));
    dispatch(requestAllHeatingCosts(timezone));
    onUpdated?.();
  };
}

export function GasUnitPrice({ isEdit = false, onUpdated }: FigureProps) {
  // There may be no tariff yet. The field then starts empty.
  const { tariff } = useGasFigures();
  const { isStoring, store } = useStoring();
  const finish = useUpdated(onUpdated);
  useTrackView(isEdit ? views.settingsGasUnitPrice : views.gasUnitPrice);
  // The set-up has no standing charge at this point, so the rate travels on as a parameter of the
  // next screen. If the user leaves before that page is saved, the rate isn't stored.
  const enter = (rate: number) =>
    isEdit
      ? void store((callbacks) => updateGasTariff({ rate, ...callbacks }), finish)
      : void corvelNavigate.push(screenIds.gasStandingCharge, { rate });
  return (
    <FigurePage
      figure="unitRate"
      title={messages.unitRateTitle}
      body={messages.unitRateBody}
      label={messages.unitRateLabel}
      stored={tariff?.unitRates?.[0]?.rate}
      isEdit={isEdit}
      isStoring={isStoring}
      onEntered={enter}
    />
  );
}

interface StandingChargeProps extends FigureProps {
  /** The unit rate, which is stored together with the standing charge. */
  rate?: number;
}

export function StandingCharge({ isEdit = false, onUpdated, rate = 0 }: StandingChargeProps) {
  // The empty object lets both values be undefined while there is no tariff.
  const { standingCharge: stored, standingChargeRate } = useGasFigures().tariff ?? {};
  const { isStoring, store } = useStoring();
  const finish = useUpdated(onUpdated);
  useTrackView(isEdit ? views.settingsGasStandingCharge : views.gasStandingCharge);
  const goOn = () => void corvelNavigate.push(screenIds.gasAnnualConsumption);
  // An edit sends the change alone. The set-up sends a whole tariff, in which the change overrides
  // the 0: with a rate of 30, entering 25 gives a rate of 30 and a charge of 25, while ticking the
  // box keeps the charge at 0 and adds RATES.NONE.
  const save = (change: { standingCharge?: number; standingChargeRate?: string }) =>
    isEdit
      ? void store((callbacks) => updateGasTariff({ ...change, ...callbacks }), finish)
      : void store((callbacks) => putGasTariff({ rate, standingCharge: 0, ...change, ...callbacks }), goOn);
  return (
    <FigurePage
      figure="standingCharge"
      title={messages.standingChargeTitle}
      body={messages.standingChargeBody}
      label={messages.standingChargeLabel}
      // That of a month would pass for the price of a day.
      stored={standingChargeRate === RATES.DAY ? stored : undefined}
      isEdit={isEdit}
      isStoring={isStoring}
      onEntered={(standingCharge) => save({ standingCharge })}
      none={{
        text: messages.noStandingCharge,
        isStored: standingChargeRate === RATES.NONE,
        // Sends no amount of its own, because the kind of rate says that nothing is paid.
        onEntered: () => save({ standingChargeRate: RATES.NONE }),
      }}
    />
  );
}

export function AnnualConsumption({ isEdit = false, onUpdated }: FigureProps) {
  const { annual: stored } = useGasFigures();
  const { isStoring, store } = useStoring();
  const finish = useUpdated(onUpdated);
  useTrackView(isEdit ? views.settingsGasAnnualConsumption : views.gasAnnualConsumption);
  // Both modes store the annual use by the same action and differ in what follows. The set-up goes
  // on to its last page without a toast or a new request for the costs.
  const goOn = () => void corvelNavigate.push(screenIds.gasTariffCompleted);
  return (
    <FigurePage
      figure="annualConsumption"
      title={messages.consumptionTitle}
      body={messages.consumptionBody}
      label={messages.consumptionLabel}
      stored={stored}
      isEdit={isEdit}
      isStoring={isStoring}
      onEntered={(annual) =>
        void store((callbacks) => putConsumption({ annual, ...callbacks }), isEdit ? finish : goOn)
      }
    />
  );
}
