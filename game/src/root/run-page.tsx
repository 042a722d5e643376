import { createRoot } from 'react-dom/client';
import '../ui/styles/index.css';
import { AppRoot } from './app-root.tsx';

const root = document.getElementById('root');
if (!root) throw new Error('The page has no root element.');
createRoot(root).render(<AppRoot />);
