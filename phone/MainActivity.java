import android.content.Intent;
import android.os.Build;
import android.os.Bundle;
import android.view.WindowManager.LayoutParams;
import com.getcapacitor.BridgeActivity;

/** The phone's list of running applications must not picture the accounts. Screenshots stay possible. */
public class MainActivity extends BridgeActivity {

    private static final boolean CAN_HIDE = Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU;

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        // One that is begun again gets the link or the notice of its first start once more, which has been followed.
        boolean again = savedInstanceState != null || (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (again) setIntent(new Intent());
        // The cheques' camera would be opened again without its plug-in, and end the application.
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
