export { GalleryScreen as default } from '@varantis/ui/gallery';
