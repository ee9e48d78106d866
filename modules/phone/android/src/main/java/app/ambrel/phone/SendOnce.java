package app.ambrel.phone;

import java.io.IOException;
import okhttp3.ConnectionPool;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okio.BufferedSink;

/**
 * When a connection breaks before the answer has come, the phone's client sends the request once more by itself. The service may
 * have taken the first one, and she would have a medication twice. A body that can be read only once keeps it from that.
 *
 * The second try also hid that a connection had died while it rested, so what goes only once begins on a fresh one.
 */
final class SendOnce implements Interceptor {
    private final ConnectionPool connections;

    SendOnce(ConnectionPool connections) {
        this.connections = connections;
    }

    @Override
    public Response intercept(Chain chain) throws IOException {
        Request request = chain.request();
        boolean mayGoTwice = !request.method().equals("POST") && !request.method().equals("PATCH");
        if (mayGoTwice) return chain.proceed(request);
        connections.evictAll(); // those that rest; what is on its way goes on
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
