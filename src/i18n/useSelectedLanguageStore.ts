import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { storage } from '@/platform/system/storage';

interface SelectedLanguage {
  /** A locale tag, or "system" to follow the device. */
  selectedLanguage: string;
  actions: {
    /** Resolves when the choice is stored, so that a restart will find it. */
    setSelectedLanguage(selectedLanguage: string): Promise<void>;
  };
}

const KEY = 'in-app-language';

export const useSelectedLanguageStore = create<SelectedLanguage>()(
  persist(
    (set) => ({
      selectedLanguage: 'system',
      actions: {
        async setSelectedLanguage(selectedLanguage) {
          await set({ selectedLanguage });
        },
      },
    }),
    {
      name: KEY,
      storage: createJSONStorage(() => ({
        ...storage,
        setItem: (_name, text) => storage.setItem(KEY, text),
      })),
      partialize: ({ selectedLanguage }) => ({ selectedLanguage }),
      // The translator reads the document when it starts.
      skipHydration: true,
    },
  ),
);
