/*
 * Mounts the gallery by itself into the page's root element.
 */
import { createRoot } from 'react-dom/client';
import '../styles/index.css';
import { Gallery } from './Gallery.tsx';

createRoot(document.getElementById('root')!).render(<Gallery />);
