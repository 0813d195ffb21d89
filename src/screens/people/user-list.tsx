import { FlatList, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Cell } from "@/components/cell/cell";
import { ProfileThumbnail } from "@/components/profile-thumbnail/profile-thumbnail";
import { WidthContainer } from "@/components/screen/width-container";
import type { SecurityPerson } from "@/state/security/people";
import { size } from "@/theme/theme";
import { securitySubText } from "./roles";

/** The picture that they have chosen themselves, else the one that this home has of them. */
export const pictureOf = ({ profileUrl, profileEtag, homeUserUrl, homeUserEtag }: SecurityPerson) =>
  profileUrl
    ? { imageUrl: profileUrl, etag: profileEtag || profileUrl }
    : { imageUrl: homeUserUrl, etag: homeUserEtag || homeUserUrl };

interface UserRowProps {
  person: SecurityPerson;
  onPress: () => void;
}

function UserRow({ person, onPress }: UserRowProps) {
  const subtext = securitySubText(person);
  return (
    <WidthContainer>
      <Cell
        height={80}
        onPress={onPress}
        a11yMessage={[person.name, subtext]}
        a11yHint={a11yMessages.a11yDoubleTapAccess}
        qaName="people.person"
      >
        <View style={styles.picture}>
          <ProfileThumbnail {...pictureOf(person)} name={person.name} size={48} />
        </View>
        <Cell.Text text={person.name} subtext={subtext} withIcon />
        <Cell.Icon type="FORWARD" />
      </Cell>
    </WidthContainer>
  );
}

interface UserListProps {
  users: readonly SecurityPerson[];
  onPressItem: (id: string) => void;
}

/** The people of the home, and who is invited to it. */
export const UserList = ({ users, onPressItem }: UserListProps) => (
  <FlatList
    data={users}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => <UserRow person={item} onPress={() => onPressItem(item.id)} />}
    style={styles.list}
  />
);

const styles = StyleSheet.create({
  list: { flex: 1, alignSelf: "stretch" },
  picture: { marginRight: size.ss6 },
});
