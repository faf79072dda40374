export { useFocusEffect } from '@react-navigation/native';
export { useModalBehavior, useSheetInternal } from '@verdane/uikit';
export { throttle } from '@/utils/timing/throttle';
export { SheetActions } from './actions';
export { createModalStackNavigator, withModalStack } from './modal-stack';
export { navigation, openSheet } from './navigation';
export { useBottomTabBarHeight, useTabPress } from './tab-bar';
export { useNavigation, useRouter } from './useNavigation';
