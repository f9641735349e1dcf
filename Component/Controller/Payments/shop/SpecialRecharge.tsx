import { useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';

import type { Product } from './stock';
import { getFixDenominationByProducts, getGoodsFixDenominationByProducts } from '@/core/data/database';
import { handBack, type ReturnData } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { passes } from '@/widgets/fields/formChecks';
import { AppColors } from '@/widgets/look/palette';
import { TopupAirtimestyles as styles } from '@/widgets/look/sheets';
import { scaled } from '@/widgets/look/sizes';
import { Screen } from '@/widgets/Screen';

interface PlanPickerParams {
  productlist: readonly Product[];
  serviceID: string;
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

/** The plans of a seller, under a tab for each product. */
export function SpecialRecharge({ params, leave }: ScreenProps<'SpecialRecharge'>) {
  const [product, setProduct] = useState(params.productlist[0]);

  function clickDenomonation(plan: Product) {
    const isOff = plan.isProductDenominationActive === '0';
    if (!passes([[isOff, 'TopupScreenStrings.msg_denomination_not_active']])) return;
    handBack(params.returnData, plan);
    leave();
  }

  return (
    <Screen
      title="TopupScreenStrings.lbl_TopupScreen_heading_special"
      top={<Tabs products={params.productlist} chosen={product} onChoose={setProduct} />}
      scroll={false}
    >
      <FlatList
        key={product?.productID}
        data={product && plansOf(product, params)}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.containerForSpecial}
        renderItem={({ item: plan }) => (
          <Pressable role="button" onPress={() => clickDenomonation(plan)} style={styles.RechargeListType}>
            <Text style={looks.description}>{plan.productDesc}</Text>
            <View style={styles.PriceButton}>
              <Text style={styles.PriceButtonText}>{plan.minVal}</Text>
            </View>
          </Pressable>
        )}
      />
    </Screen>
  );
}

interface TabsProps {
  products: readonly Product[];
  chosen: Product | undefined;
  onChoose: (product: Product) => void;
}

/** With one width for all, thousands of tabs need no measuring. */
const TAB_WIDTH = 140;

function Tabs({ products, chosen, onChoose }: TabsProps) {
  const bar = useRef<FlatList<Product>>(null);
  return (
    <FlatList
      ref={bar}
      role="tablist"
      horizontal
      data={products}
      extraData={chosen}
      keyExtractor={({ productID }) => productID}
      getItemLayout={(_, index) => ({ index, length: TAB_WIDTH, offset: index * TAB_WIDTH })}
      windowSize={5}
      style={looks.bar}
      renderItem={({ item, index }) => (
        <Pressable
          role="tab"
          aria-selected={item === chosen}
          onPress={() => {
            onChoose(item);
            bar.current?.scrollToIndex({ index, viewPosition: 0.5 });
          }}
          style={[looks.tab, item === chosen && looks.chosenTab]}
        >
          <Text numberOfLines={2} style={[looks.name, item === chosen && looks.chosenName]}>
            {item.productName}
          </Text>
        </Pressable>
      )}
    />
  );
}

const looks = StyleSheet.create({
  bar: { flexGrow: 0, borderBottomWidth: 1, borderColor: AppColors.Light_gray },
  tab: {
    width: TAB_WIDTH,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: 3,
    borderColor: 'transparent',
  },
  chosenTab: { borderColor: AppColors.primary_color },
  name: { fontSize: scaled(13), fontWeight: 'bold', textAlign: 'center', color: AppColors.text_light_gray },
  chosenName: { color: AppColors.primary_color },
  description: { flex: 1, fontSize: scaled(14), color: AppColors.dark_gray_color },
});
