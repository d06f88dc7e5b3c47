/** What a camera sees, as "data:image/jpeg;base64,…". */
export type TakePicture = (direction: string) => string;

/** An identity card on one side of the phone, and its owner on the other. */
export const drawPicture: TakePicture = (direction) => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 320, height: 200 });
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#cfe8e4';
  pen.fillRect(0, 0, 320, 200);
  pen.font = '96px sans-serif';
  pen.fillText(direction === 'front' ? '🙂' : '🪪', 24, 130);
  pen.fillStyle = '#071e28';
  pen.font = '20px sans-serif';
  pen.fillText(`${direction} camera`, 150, 100);
  return canvas.toDataURL('image/jpeg');
};
