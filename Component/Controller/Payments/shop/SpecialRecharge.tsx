/*
 * Shows the ready-made plans of the products it is given, one product at a time, and gives the
 * plan that is pressed back to the screen that asked. The page number is the shared state: tabs
 * set it directly, a long enough swipe moves it by one, and both the list of plans and the place
 * of the tab bar follow from it. A plan leaves through handBack before the screen closes; one that
 * is switched off stays here with a message.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, FlatList, Pressable, StyleSheet, Text, View } from 'react-native';

import type { Product } from './stock';
import { getFixDenominationByProducts, getGoodsFixDenominationByProducts } from '@/core/data/database';
import { handBack, type ReturnData } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { passes } from '@/widgets/fields/formChecks';
import { swipeable, useSwipe } from '@/widgets/lists/useSwipe';
import { hasNativeDriver } from '@/widgets/look/motion';
import { AppColors } from '@/widgets/look/palette';
import { TopupAirtimestyles as styles } from '@/widgets/look/sheets';
import { ofWidth, scaled } from '@/widgets/look/sizes';
import { Screen } from '@/widgets/Screen';

interface PlanPickerParams {
  productlist: readonly Product[];
  serviceID: string;
  /**
   * Read only for the operators' catalogue, where a missing one is passed on as an empty string.
   * The goods are looked up without it.
   */
  operatorID?: string;
  goodSell: boolean;
  returnData: ReturnData<Product>;
}

declare module '@/core/routes' {
  interface RouteParams {
    SpecialRecharge: PlanPickerParams;
  }
}

const plansOf = (
  { productID }: Product,
  { serviceID, operatorID = '', goodSell }: PlanPickerParams,
): Product[] =>
  goodSell
    ? getGoodsFixDenominationByProducts(serviceID, productID)
    : getFixDenominationByProducts(serviceID, operatorID, productID);

/** How far a drag goes before it turns the page. */
const TURN = 60;

/** The plans of a seller, on a page for each product. A swipe or a tab turns to another. */
export function SpecialRecharge({ params, leave }: ScreenProps<'SpecialRecharge'>) {
  const { productlist } = params;
  const [page, setPage] = useState(0);
  const product = productlist[page];
  // The initializer runs once, so the same animated value serves all renders and a drag isn't lost
  // when the page changes.
  const [offset] = useState(() => new Animated.Value(0));

  const { handlers, isDragging } = useSwipe({
    onMove: (way) => offset.setValue(way),
    onEnd(way) {
      // A drag to the left is negative and leads on: at page 0 a drag of -80 gives next = 1, and
      // the new page starts at 80 and slides to 0. Before the first and after the last product
      // there is nothing at next, so the page stays and only slides back.
      const next = page - Math.sign(way);
      if (Math.abs(way) > TURN && productlist[next]) {
        setPage(next);
        // The new page comes in from the other side.
        offset.setValue(-way);
      }
      Animated.timing(offset, { toValue: 0, duration: 160, useNativeDriver: hasNativeDriver }).start();
    },
  });

  function clickDenomonation(plan: Product) {
    // Only '0' means off. The check stands before handBack, so the asking screen never receives
    // such a plan, and the list stays open for another choice.
    const isOff = plan.isProductDenominationActive === '0';
    if (!passes([[isOff, 'TopupScreenStrings.msg_denomination_not_active']])) return;
    handBack(params.returnData, plan);
    leave();
  }

  // The page is the key of the list, so another product gets a new list, scrolled to its top.
  // isDragging() is asked before a press counts, or the end of a swipe could choose the plan under
  // the finger. Without any product the data is undefined and the list stays empty.
  return (
    <Screen
      title="TopupScreenStrings.lbl_TopupScreen_heading_special"
      top={<Tabs products={productlist} chosen={page} onChoose={setPage} />}
      scroll={false}
    >
      <View {...handlers} style={looks.pager}>
        <Animated.View style={[looks.page, { transform: [{ translateX: offset }] }]}>
          <FlatList
            key={page}
            style={swipeable}
            data={product && plansOf(product, params)}
            keyExtractor={({ id }) => String(id)}
            contentContainerStyle={styles.containerForSpecial}
            renderItem={({ item: plan }) => (
              <Pressable
                role="button"
                onPress={() => isDragging() || clickDenomonation(plan)}
                style={styles.RechargeListType}
              >
                <Text style={looks.description}>{plan.productDesc}</Text>
                <View style={styles.PriceButton}>
                  <Text style={styles.PriceButtonText}>{plan.minVal}</Text>
                </View>
              </Pressable>
            )}
          />
        </Animated.View>
      </View>
    </Screen>
  );
}

interface TabsProps {
  products: readonly Product[];
  chosen: number;
  onChoose: (page: number) => void;
}

/**
 * Few products share the width of the bar evenly; with many, a tab stops shrinking here and the
 * bar scrolls.
 */
const LEAST_TAB_WIDTH = 140;

function Tabs({ products, chosen, onChoose }: TabsProps) {
  // With one width for all, thousands of tabs need no measuring.
  const width = Math.max(LEAST_TAB_WIDTH, ofWidth(100 / products.length));
  const bar = useRef<FlatList<Product>>(null);
  // The bar would centre a tab by its own width, which it doesn't know yet when it opens.
  const offset = Math.max(0, (chosen + 0.5) * width - ofWidth(50));
  // Puts the middle of the chosen tab in the middle of the bar, also after a swipe. With tabs of
  // 140, tab 3 has its middle at 490; if half the width is 180, the bar scrolls to 310. The first
  // tabs would give a negative offset, which is held at 0.
  useEffect(() => bar.current?.scrollToOffset({ offset }), [offset]);
  return (
    <FlatList
      ref={bar}
      role="tablist"
      horizontal
      data={products}
      extraData={chosen}
      keyExtractor={({ productID }) => productID}
      getItemLayout={(_, index) => ({ index, length: width, offset: index * width })}
      windowSize={5}
      style={looks.bar}
      renderItem={({ item, index }) => (
        <Pressable
          role="tab"
          aria-selected={index === chosen}
          onPress={() => onChoose(index)}
          style={[looks.tab, { width }, index === chosen && looks.chosenTab]}
        >
          <Text numberOfLines={2} style={[looks.name, index === chosen && looks.chosenName]}>
            {item.productName}
          </Text>
        </Pressable>
      )}
    />
  );
}

/**
 * Unchosen tabs have a transparent border of the same thickness, so a name doesn't shift when its
 * tab is chosen. The pager clips the page while it slides.
 */
const looks = StyleSheet.create({
  bar: { flexGrow: 0, borderBottomWidth: 1, borderColor: AppColors.Light_gray },
  tab: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: 3,
    borderColor: 'transparent',
  },
  chosenTab: { borderColor: AppColors.primary_color },
  name: { fontSize: scaled(13), fontWeight: 'bold', textAlign: 'center', color: AppColors.text_light_gray },
  chosenName: { color: AppColors.primary_color },
  pager: { flex: 1, overflow: 'hidden' },
  page: { flex: 1 },
  description: { flex: 1, fontSize: scaled(14), color: AppColors.dark_gray_color },
});
