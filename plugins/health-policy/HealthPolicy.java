package app.ambrel.health;

import android.app.Activity;
import android.content.ActivityNotFoundException;
import android.content.Intent;
import android.net.Uri;
import android.os.Bundle;

/** Shows nothing itself: it hands her on to the privacy policy, whether she is signed in or not. */
public class HealthPolicy extends Activity {
    private static final Uri POLICY = Uri.parse("https://ambrel.example/privacy");

    @Override
    protected void onCreate(Bundle state) {
        super.onCreate(state);
        try {
            startActivity(new Intent(Intent.ACTION_VIEW, POLICY));
        } catch (ActivityNotFoundException noBrowser) {
            // there is nothing on this phone to read it with
        }
        finish();
    }
}
