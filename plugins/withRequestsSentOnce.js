const { withMainApplication } = require('expo/config-plugins');

const changeText = require('./changeText');

const IMPORTS = `import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.util.concurrent.TimeUnit
import okhttp3.Cache
import okhttp3.RequestBody
import okio.BufferedSink
`;

/**
 * Each library asks for a client of its own and puts its cookies into it, which only React Native's
 * builder allows. The cache is one for all, as it fills one folder.
 */
const CLIENTS = `    val cache = Cache(File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .cache(cache)
        .connectTimeout(10, TimeUnit.SECONDS)
        .pingInterval(10, TimeUnit.SECONDS)
        .addInterceptor { chain ->
          val request = chain.request()
          val sentOnce = request.body?.let { body ->
            object : RequestBody() {
              override fun contentType() = body.contentType()
              override fun contentLength() = body.contentLength()
              override fun isOneShot() = true
              override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
            }
          }
          chain.proceed(request.newBuilder().method(request.method, sentOnce).build())
        }
        .build()
    }
`;

/**
 * When a connection breaks before the answer, Android's client sends a purchase again by itself. And it
 * waits for minutes on a connection that a tunnel has cut off, unless it pings. A failed ping makes it
 * send again, too: neither half goes without the other.
 *
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
module.exports = (config) =>
  withMainApplication(config, (project) => {
    if (!project.modResults.contents.includes('OkHttpClientProvider')) {
      changeText(project.modResults, /^import android\.app\.Application\n/m, `$&${IMPORTS}`);
      changeText(project.modResults, /^ *super\.onCreate\(\)\n/m, `$&${CLIENTS}`);
    }
    return project;
  });
