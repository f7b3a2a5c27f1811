import { request as httpRequest, type RequestListener } from 'node:http';

/** Passes requests on to a development server, so that a tablet shows the front end as it is written. */
export function proxyDevServer(address: string): RequestListener {
  const { hostname, port, host } = new URL(address);

  return (request, response) => {
    const { method, url: path, headers } = request;
    const passedOn = httpRequest(
      { hostname, port, path, method, headers: { ...headers, host } },
      (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response);
      },
    );
    passedOn.on('error', () => {
      if (response.headersSent) response.destroy();
      else response.writeHead(502).end();
    });
    response.on('close', () => passedOn.destroy());
    request.pipe(passedOn);
  };
}
