package app.ambrel.phone;

import java.io.IOException;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okio.BufferedSink;

/**
 * When a connection breaks before the answer has come, the phone's client sends the request once more by itself. The service may
 * have taken the first one, and she would have a medication twice. A body that can be read only once keeps it from that.
 */
final class SendOnce implements Interceptor {
    @Override
    public Response intercept(Chain chain) throws IOException {
        Request request = chain.request();
        if (request.body() == null) return chain.proceed(request);
        RequestBody body = new ReadOnce(request.body());
        return chain.proceed(request.newBuilder().method(request.method(), body).build());
    }

    private static final class ReadOnce extends RequestBody {
        private final RequestBody body;

        ReadOnce(RequestBody body) {
            this.body = body;
        }

        @Override
        public MediaType contentType() {
            return body.contentType();
        }

        @Override
        public long contentLength() throws IOException {
            return body.contentLength();
        }

        @Override
        public void writeTo(BufferedSink sink) throws IOException {
            body.writeTo(sink);
        }

        @Override
        public boolean isOneShot() {
            return true;
        }
    }
}
