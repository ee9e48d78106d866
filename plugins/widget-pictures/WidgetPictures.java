package app.ambrel.widget;

import android.Manifest;
import android.content.Context;
import android.content.Intent;
import android.content.pm.PackageManager;
import android.content.pm.ResolveInfo;
import android.net.Uri;
import android.os.Binder;
import android.os.ParcelFileDescriptor;

import com.reactnativeandroidwidget.RNWidgetImageProvider;

import java.io.FileNotFoundException;

/** Hands the widget's picture to the home screen and to no other app: it tells the day of her cycle. */
public class WidgetPictures extends RNWidgetImageProvider {
    @Override
    public ParcelFileDescriptor openFile(Uri uri, String mode) throws FileNotFoundException {
        // a picture that is not found leaves its place empty; a refusal of another kind would take down the caller
        if (!isAskedByHomeScreen()) throw new FileNotFoundException("For the home screen only");
        return super.openFile(uri, mode);
    }

    /** Home screens that come with the phone may bind widgets. One that she has installed is known by her choice. */
    private boolean isAskedByHomeScreen() {
        Context context = getContext();
        if (context.checkCallingPermission(Manifest.permission.BIND_APPWIDGET) == PackageManager.PERMISSION_GRANTED) {
            return true;
        }
        Intent home = new Intent(Intent.ACTION_MAIN).addCategory(Intent.CATEGORY_HOME);
        ResolveInfo chosen = context.getPackageManager().resolveActivity(home, PackageManager.MATCH_DEFAULT_ONLY);
        return chosen != null && chosen.activityInfo.applicationInfo.uid == Binder.getCallingUid();
    }
}
