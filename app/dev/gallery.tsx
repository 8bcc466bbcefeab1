import { galleryEntriesIn, type GalleryFiles, GalleryScreen } from '@varantis/ui/gallery';

// The kit shows its own components. Those of the other libraries are found by their file names too.
const files = (require as unknown as { context: GalleryFiles }).context(
  '../../libs',
  true,
  /^\.\/(?!2-kit\/varantis-ui\/).*\.gallery\.tsx$/,
);
const entries = galleryEntriesIn(files);

export default function Gallery() {
  return <GalleryScreen more={entries} />;
}
