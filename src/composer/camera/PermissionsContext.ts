import { createContext } from 'react';

import type { CameraPermissions } from '@/platform/cameraPermissions';

/** What the member lets the app hear and see. */
export const PermissionsContext = createContext<CameraPermissions>(['granted', 'granted']);
