package app.velmora.savings;

import android.webkit.WebSettings;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    /**
     * A web view answers a larger text size of the phone with larger letters in boxes that stay as they are. The page's
     * sizes all follow its default text size, so that one grows instead. Smaller letters fit anywhere.
     */
    @Override
    protected void load() {
        super.load();
        float scale = getResources().getConfiguration().fontScale;
        WebSettings settings = getBridge().getWebView().getSettings();
        settings.setTextZoom(Math.round(100 * Math.min(scale, 1)));
        settings.setDefaultFontSize(Math.round(16 * Math.max(scale, 1)));
    }
}
