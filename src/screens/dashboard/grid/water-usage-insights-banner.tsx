import { useDispatch, useSelector } from "react-redux";
import { ModalHero } from "@/components/modal/modal-hero";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { setAppSettings } from "@/state/app-settings/actions";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getLeakSensors } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import { defineMessages } from "@/texts/messages";
import bannerImage from "./assets/banner-image.png";

const messages = defineMessages({
  newFeature: { id: "water-usage-insights-modal.new-feature", defaultMessage: "New Feature" },
  title: { id: "water-usage-insights-modal.title", defaultMessage: "Water Usage Insights" },
  body: {
    id: "water-usage-insights-modal.subtitle",
    defaultMessage:
      "Keep track of your water consumption and find out ways to be more water efficient (and save money) with the new water usage tracking feature.",
  },
  view: { id: "water-usage-insights-modal.view", defaultMessage: "View water usage" },
});

const { newFeature, title, body, view } = messages;
const STEPS = [
  { key: "1", title: newFeature, subTitle: title, description: body, image: { uri: bannerImage } },
];

/** The account keeps that the user has seen it. */
const SEEN_WATER_USAGE_INSIGHTS = "seen-water-usage-insights";

const getIsNews = (state: RootState) =>
  getAppSettingsLoaded(state) && !getAppSetting(state, SEEN_WATER_USAGE_INSIGHTS);
/** The first drawing of the home doesn't wait for its devices to be made. */
const getSensorId = (state: RootState) => (getIsNews(state) ? getLeakSensors(state)[0]?.id : undefined);

/** Tells homes with a leak sensor once what it can do now. */
export function WaterUsageInsightsBanner() {
  const dispatch = useDispatch();
  const id = useSelector(getSensorId);
  const close = () => dispatch(setAppSettings({ [SEEN_WATER_USAGE_INSIGHTS]: true }));
  const open = () => {
    close();
    void corvelNavigate.push(screenIds.dashboardLeakSensor, { id });
  };
  return (
    <ModalHero isOpen={id !== undefined} steps={STEPS} buttonText={view} onPress={open} onClose={close} />
  );
}
