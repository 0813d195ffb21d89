import { useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { FormContent, FormPage, FormRows } from "@/components/form/form-page";
import { TextInput } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { SettingItemDelete } from "@/parts/device-settings/setting-item-delete";
import { useIsStillHere } from "@/parts/device-settings/use-removal";
import { steadyNow } from "@/phone/clock";
import { requestErrorAlert } from "@/state/alerts/actions";
import { customisationErrors } from "@/state/groups/feedback-messages";
import { getGroupName } from "@/state/groups/selectors";
import { useCreateOrUpdateGroup } from "@/state/groups/use-create-or-update-group";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { type EditorItem, GroupSection } from "./group-section";
import { messages } from "./messages";

const LONGEST_NAME = 40;
/** A message moves the rows: the second tap of a finger that taps twice on "Save" would tick one. */
const SECOND_TAP_MS = 400;

/** What is wrong with the name of a group. */
export const validateName = (name: string): MessageDescriptor | undefined =>
  name === "" || name.length > LONGEST_NAME ? messages.invalidName : undefined;

interface GroupFormProps {
  /** Of the group; a new one has none. */
  id?: string;
  /** It is for radiator valves. */
  isTrv: boolean;
  /** It stands on a page that has a header. */
  isSettings?: boolean;
  /** The members, and those that belong to no group. */
  availableItems: readonly EditorItem[];
  /** The members of other groups. */
  assignedToGroupItems: readonly EditorItem[];
  onTouchItem?: (id: string) => void;
}

/** The name and the members of a group. What the user hasn't touched follows the home. */
export function GroupForm(props: GroupFormProps) {
  const { id, isTrv, isSettings = false, availableItems, assignedToGroupItems, onTouchItem } = props;
  const dispatch = useDispatch();
  const storedName = useStored(getGroupName, { id: id ?? "" });
  const [typedName, setTypedName] = useState<string>();
  const [ticks, setTicks] = useState<Readonly<Record<string, boolean>>>({});
  const [error, setError] = useState<MessageDescriptor>();
  const { createGroup, isLoading } = useCreateOrUpdateGroup(id);
  const isStillHere = useIsStillHere();
  const savedAt = useRef(0);

  const name = (typedName ?? storedName).trim();
  const withTicks = (items: readonly EditorItem[]) =>
    items.map((item) => ({ ...item, include: ticks[item.id] ?? item.include }));
  const [available, assigned] = [withTicks(availableItems), withTicks(assignedToGroupItems)];
  const members = [...available, ...assigned].filter(({ include }) => include);

  const touch = (item: EditorItem) => {
    if (steadyNow() - savedAt.current < SECOND_TAP_MS) return;
    setTicks({ ...ticks, [item.id]: !item.include });
    onTouchItem?.(item.id);
  };
  const save = async () => {
    savedAt.current = steadyNow();
    const wrong = validateName(name);
    setError(wrong);
    if (wrong || isLoading) return;
    if (!id && !members.some(({ props }) => props.online)) {
      dispatch(requestErrorAlert(customisationErrors[isTrv ? "offlineTRVError" : "offlineLightError"]));
      return;
    }
    // A name that nobody has touched stays as it is, also where another phone has changed it since.
    const [saved] = await createGroup(members, id && name === storedName ? "" : name, isTrv);
    if (saved && isStillHere()) void corvelNavigate.pop();
  };

  const fields = (
    <>
      <TextInput
        label={messages.name}
        value={typedName ?? storedName}
        onChangeText={(text) => {
          setTypedName(text);
          setError(undefined);
        }}
        editable={!isLoading}
        error={error}
        returnKeyType="done"
        qaName="group-name"
      />
      <GroupSection
        title={isTrv ? messages.trvs : messages.lights}
        description={available.length === 0 ? messages.noneFree : undefined}
        items={available}
        isDisabled={isLoading}
        onPress={touch}
      />
      {assigned.length > 0 && (
        <GroupSection
          title={messages.inOtherGroups}
          description={messages.movesHere}
          items={assigned}
          isDisabled={isLoading}
          onPress={touch}
        />
      )}
    </>
  );
  const actions = (
    <>
      <Button
        message={messages.save}
        isDisabled={members.length === 0}
        isLoading={isLoading}
        onPress={() => void save()}
        qaName="save"
      />
      {id && !isSettings && (
        <FormRows>
          <SettingItemDelete id={id} />
        </FormRows>
      )}
    </>
  );
  if (isSettings) return <FormContent actions={actions}>{fields}</FormContent>;
  const newTitle = isTrv ? messages.newTrvGroup : messages.newLightGroup;
  return (
    <FormPage title={id ? storedName : newTitle} actions={actions}>
      {fields}
    </FormPage>
  );
}
