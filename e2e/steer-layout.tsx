import { createRoot } from 'react-dom/client';
import { GlobalInputNavigator } from '../game/src/ui/input/GlobalInputNavigator.tsx';

createRoot(document.createElement('div')).render(<GlobalInputNavigator />);
requestAnimationFrame(() => document.documentElement.setAttribute('data-steered', ''));
