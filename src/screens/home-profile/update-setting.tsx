import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { updateHomeProfileRequest } from "@/state/home-profile/actions";
import type { HomeProfilePageType } from "@/state/home-profile/page-types";
import { getHomeProfileData } from "@/state/home-profile/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { RadioGroupWrapper } from "./choices";
import { messages } from "./messages";
import { PageWrapper } from "./page-wrapper";
import { getHeldChoice, questions } from "./questions";

interface EditProps {
  pageType: HomeProfilePageType;
  value?: string;
}

function Edit({ pageType, value }: EditProps) {
  const dispatch = useDispatch();
  const { title, field, write } = questions[pageType];
  const confirm = (choice?: string) => {
    // Without another choice, what the home holds stays. Another phone may have changed that.
    if (choice !== undefined && choice !== value)
      dispatch(updateHomeProfileRequest({ [field]: write(choice) }));
    void corvelNavigate.pop(screenIds.homeProfileSettingsUpdateSetting);
  };
  return (
    <PageWrapper title={title}>
      <RadioGroupWrapper
        pageType={pageType}
        value={value}
        button={messages.confirmButton}
        onConfirm={confirm}
      />
    </PageWrapper>
  );
}

const useHeldChoice = (pageType: HomeProfilePageType) =>
  getHeldChoice(pageType, useSelector(getHomeProfileData)[questions[pageType].field]);

/** Follows the home: a new answer replaces what was chosen. */
export function TypeOfHome() {
  const value = useHeldChoice("TYPE_OF_HOME");
  return <Edit key={value} pageType="TYPE_OF_HOME" value={value} />;
}

/** Shows the answer that the home held when it opened. */
function ListScreen({ pageType }: { pageType: HomeProfilePageType }) {
  const held = useHeldChoice(pageType);
  const [value] = useState(held);
  return <Edit pageType={pageType} value={value} />;
}
export const NumberOfBedrooms = () => <ListScreen pageType="NUMBER_OF_BEDROOMS" />;
export const NumberOfOccupants = () => <ListScreen pageType="NUMBER_OF_OCCUPANTS" />;
export const YearOfConstruction = () => <ListScreen pageType="YEAR_OF_CONSTRUCTION" />;
export const MainHeatingSource = () => <ListScreen pageType="MAIN_HEATING_SOURCE" />;
export const HotWaterHeatSource = () => <ListScreen pageType="HOT_WATER_HEATING_SOURCE" />;
export const CookerType = () => <ListScreen pageType="COOKER_TYPE" />;

const editingScreens = {
  TYPE_OF_HOME: TypeOfHome,
  NUMBER_OF_BEDROOMS: NumberOfBedrooms,
  NUMBER_OF_OCCUPANTS: NumberOfOccupants,
  YEAR_OF_CONSTRUCTION: YearOfConstruction,
  MAIN_HEATING_SOURCE: MainHeatingSource,
  HOT_WATER_HEATING_SOURCE: HotWaterHeatSource,
  COOKER_TYPE: CookerType,
} satisfies Record<HomeProfilePageType, unknown>;

/** Changes one answer. */
export function HomeProfileSettingsUpdateSetting({ pageType }: { pageType: string }) {
  const homeId = useSelector(getCurrentHomeId);
  if (!Object.hasOwn(editingScreens, pageType)) return null;
  const EditingScreen = editingScreens[pageType as HomeProfilePageType];
  // What was chosen for a home that has gone isn't for the next one.
  return <EditingScreen key={homeId} />;
}
