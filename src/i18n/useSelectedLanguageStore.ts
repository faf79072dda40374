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
      name: 'in-app-language',
      storage: createJSONStorage(() => storage),
      partialize: ({ selectedLanguage }) => ({ selectedLanguage }),
      // The translator reads the document when it starts.
      skipHydration: true,
    },
  ),
);
