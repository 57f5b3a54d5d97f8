/** A phone's requests end in compiled code. This is as much of one as the search client uses. */
module.exports = class XMLHttpRequest {
  OPENED = 1;
  readyState = 0;
  status = 0;
  headers = {};
  control = new AbortController();

  open(method, url) {
    Object.assign(this, { method, url, readyState: this.OPENED });
  }

  setRequestHeader(name, value) {
    this.headers[name] = value;
  }

  abort() {
    this.control.abort();
  }

  getAllResponseHeaders() {
    return '';
  }

  async send(body) {
    const { method, url, headers, control } = this;
    try {
      const answer = await fetch(url, { method, headers, body, signal: control.signal });
      Object.assign(this, {
        responseText: await answer.text(),
        status: answer.status,
        readyState: 4,
      });
    } catch {
      this.onerror?.();
      return;
    }
    this.onreadystatechange?.();
    this.onload?.();
  }
};
