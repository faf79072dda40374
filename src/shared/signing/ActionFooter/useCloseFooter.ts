import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { openNewestActivity } from '@/navigation/routes/open';
import { useNavigation } from '@/navigation/useNavigation';
import { leadUser } from '@/navigation/user-place';

/** Closes the sheet or page that holds the footer and never another: the user may have moved on meanwhile. */
export function useCloseFooter(onCloseModal?: () => void) {
  const nav = useNavigation();
  const screen = useContext(NavigationContext);
  const isMounted = useRef(false);
  const opensActivity = useRef(false);

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      if (opensActivity.current) leadUser(openNewestActivity);
    };
  }, []);

  return ({ toActivity }: { toActivity: boolean }) => {
    if (!isMounted.current) return;
    if (onCloseModal) return onCloseModal();

    const isOnTop = screen?.isFocused() ?? true;
    if (nav.closeModal) {
      // Navigating now would cut the sheet's closing animation short.
      opensActivity.current = toActivity && isOnTop;
      nav.closeModal();
    } else if (isOnTop) {
      nav.goBack();
      if (toActivity) leadUser(openNewestActivity);
    }
  };
}
