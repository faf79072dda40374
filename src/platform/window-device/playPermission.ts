/*
 * Plays a permission with remembered settings: `get` reads the state, and `request` settles it
 * with the chosen answer.
 */
import type { PermissionRequest } from '../system/permission';
import { phoneSettings } from './phoneSettings';
import type { PlayedPermission } from './types';

export function playPermission(name: string): { settings: PlayedPermission; permission: PermissionRequest } {
  const settings = phoneSettings<PlayedPermission>(`${name}-permission`, {
    current: 'undetermined',
    answer: 'granted',
  });
  return {
    settings,
    permission: {
      get: async () => settings.current,
      async request() {
        // Once decided, asking changes nothing, even with another `answer`; assign "undetermined"
        // to `current` to ask afresh.
        if (settings.current === 'undetermined') {
          settings.current = settings.answer;
        }
        return settings.current;
      },
    },
  };
}
