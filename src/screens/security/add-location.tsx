import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { TextInput } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getDeviceSavingStatus } from "@/state/devices/selectors";
import { getIsProductSaving } from "@/state/products/selectors";
import { setDeviceLocation, setLocation } from "@/state/security/actions";
import { getLocations } from "@/state/security/place-selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { placeMessages as messages } from "@/texts/places";
import { TextRegular3 } from "@/theme/text";

const { save } = defineMessages({ save: { id: "security.location.create.save", defaultMessage: "Save" } });

interface AddLocationProps {
  id: string;
  /** Whether the id is that of a device without a product, such as a siren. */
  isDevice?: boolean;
}

/** Names a place that the home doesn't know yet, and puts a device there. */
export function AddLocation({ id, isDevice = false }: AddLocationProps) {
  const dispatch = useDispatch();
  const [location, setName] = useState("");
  const isKnown = useStored(getLocations).includes(location);
  const isSaving = useStored((state) => getIsProductSaving(state, { id }) || getDeviceSavingStatus(state));
  const wasSaving = useRef(false);
  useEffect(() => {
    if (wasSaving.current && !isSaving) void corvelNavigate.pop(screenIds.addNewLocation);
    wasSaving.current = isSaving;
  }, [isSaving]);
  return (
    <FormPage
      title={messages.createNewLocationTitle}
      headingLevel={2}
      actions={
        <Button
          message={save}
          isDisabled={isKnown || location.trim() === ""}
          isLoading={isSaving}
          onPress={() => dispatch((isDevice ? setDeviceLocation : setLocation)({ id, location }))}
          qaName="save"
        />
      }
    >
      <TextRegular3>{messages.createNewLocationDescription}</TextRegular3>
      <TextInput
        label={messages.locationTitle}
        value={location}
        onChangeText={setName}
        editable={!isSaving}
        error={isKnown ? messages.locationAlreadyExistsError : undefined}
        qaName="new-location"
      />
    </FormPage>
  );
}
