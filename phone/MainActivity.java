import android.content.Intent;
import android.os.Build;
import android.os.Bundle;
import android.view.WindowManager.LayoutParams;
import com.getcapacitor.BridgeActivity;

/** Hides the accounts in the phone's list of recent applications. Screenshots stay possible. */
public class MainActivity extends BridgeActivity {

    private static final boolean CAN_HIDE = Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU;

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        // A restarted activity gets the link or notification of its first start again: remove it, because the application has
        // already followed it.
        boolean again = savedInstanceState != null || (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (again) setIntent(new Intent());
        // Android would open the cheques' camera again without its plug-in, and the application would crash.
        if (savedInstanceState != null) savedInstanceState.remove("android:fragments");
        super.onCreate(savedInstanceState);
        if (CAN_HIDE) setRecentsScreenshotEnabled(false);
    }

    @Override
    public void onPause() {
        if (!CAN_HIDE) getWindow().addFlags(LayoutParams.FLAG_SECURE);
        super.onPause();
    }

    @Override
    public void onResume() {
        super.onResume();
        if (!CAN_HIDE) getWindow().clearFlags(LayoutParams.FLAG_SECURE);
    }
}
