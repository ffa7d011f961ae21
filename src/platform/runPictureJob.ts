import type { PictureJobs } from './pictureWorker';

type Result<Name extends keyof PictureJobs> = Awaited<ReturnType<PictureJobs[Name]>>;

let worker: Worker | undefined;

/** For browsers: has the worker do it, so that the page goes on moving. */
export async function runPictureJob<Name extends keyof PictureJobs>(
  name: Name,
  ...args: Parameters<PictureJobs[Name]>
): Promise<Result<Name>> {
  worker ??= new Worker(new URL('./pictureWorker', window.location.href));
  const { port1, port2 } = new MessageChannel();
  const answered = new AbortController();
  try {
    return await new Promise<Result<Name>>((resolve, reject) => {
      port1.onmessage = ({ data: { result, failure } }) => {
        if (failure) reject(failure);
        else resolve(result);
      };
      const onError = () => {
        // Its script has not come. The next job asks for it again.
        worker = undefined;
        reject(new Error('There is no worker for pictures'));
      };
      worker!.addEventListener('error', onError, { signal: answered.signal });
      worker!.postMessage({ name, args }, [port2]);
    });
  } finally {
    answered.abort();
    port1.close();
  }
}
