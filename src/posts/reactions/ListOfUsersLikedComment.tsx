/*
 * Lists the people behind a number of likes, page by page. The route's params name the object and
 * bring the count and the line of text beside the heart; both stay as the opener passed them,
 * whatever the list then loads. The pages come from loadLikers, are kept by usePages and are drawn
 * by PagedList.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { PagedList } from '@/core/ui/PagedList';
import { usePages } from '@/core/ui/usePages';
import { UserRow } from '@/core/ui/UserRow';
import { headerOfLikers, loadLikers } from './likers';

/** Who likes a post, a comment or a learning path. */
export default function ListOfUsersLikedComment() {
  const { objectID, liked, numberOfLikes, text } = useParams('ListOfUsersLikedComment');
  const { headerOfLikes } = useLanguage();
  const { backgroundColor, primaryTextColor: color } = useThemeColors();
  // The list decides skip and take; the object and the liked flag stay those of the route.
  const pages = usePages((skip, take) => loadLikers(objectID, liked, skip, take));
  const { refresh } = pages;
  // Starts loading once the screen is mounted, and again whenever refresh is a different function.
  // The void drops its result, because an effect may return nothing but a cleanup.
  useEffect(() => void refresh(), [refresh]);
  // With 5 likes, a text of Likes (1 person) becomes Likes (5 people).
  useHeader({ title: headerOfLikers(headerOfLikes, numberOfLikes), titleSize: 24 });
  // Only the arrow leaves.
  useScreenBackKey(() => true);
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <View style={styles.head}>
        <Image
          source={require('@assets/images/heartFilledIcon.png')}
          tintColor="rgb(252,40,149)"
          style={styles.heart}
        />
        <Text style={[styles.text, { color }]}>{text}</Text>
      </View>
      <PagedList
        pages={pages}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <UserRow user={item} />}
        empty={<View />}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    marginHorizontal: '5%',
    marginVertical: 22,
  },
  heart: { height: 18, width: 18 },
  text: { flex: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
  list: { gap: 12, paddingHorizontal: '5%' },
});
