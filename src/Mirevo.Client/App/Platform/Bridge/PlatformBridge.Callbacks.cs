/*
 * Dispatches messages from the host to the bridge's private callback methods. Run looks up the
 * message's name in a fixed table and calls the method found there with the message's text. The
 * methods themselves live in the other parts of this class, so a new callback needs both a method
 * there and an entry here. Unknown names and failing callbacks are logged and go no further.
 */
namespace Mirevo.Client.App;

/// <summary>All callbacks of the host, by name.</summary>
public partial class PlatformBridge
{
    /// <summary>
    /// The keys come from nameof, so they are the exact method names, including the mixed upper and
    /// lower case at the start, and the lookup is case-sensitive. Renaming a method therefore also
    /// changes the name that the host has to send, and the compiler can't notice the mismatch. Each
    /// delegate takes the bridge as a parameter, which lets one static table work without holding
    /// an instance. Entries with an underscore drop the text because their methods take none. A
    /// name listed twice would not fail: the later entry would silently replace the earlier one.
    /// </summary>
    static readonly Dictionary<string, Action<PlatformBridge, string>> _callbacks = new()
    {
        [nameof(onInitSuccess)] = (bridge, text) => bridge.onInitSuccess(text),
        [nameof(onInitFailed)] = (bridge, text) => bridge.onInitFailed(text),
        [nameof(onExitSuccess)] = (bridge, text) => bridge.onExitSuccess(text),
        [nameof(onExitFailed)] = (bridge, text) => bridge.onExitFailed(text),
        [nameof(OnSplashFinish)] = (bridge, text) => bridge.OnSplashFinish(text),
        [nameof(ResultPermission)] = (bridge, text) => bridge.ResultPermission(text),
        [nameof(ResultPermissionTest)] = (bridge, text) => bridge.ResultPermissionTest(text),
        [nameof(onGetPhoneNumberSuccess)] = (bridge, text) => bridge.onGetPhoneNumberSuccess(text),
        [nameof(onGetPhoneNumberFail)] = (bridge, text) => bridge.onGetPhoneNumberFail(text),

        [nameof(onLoginSuccess)] = (bridge, text) => bridge.onLoginSuccess(text),
        [nameof(onLoginFailed)] = (bridge, text) => bridge.onLoginFailed(text),
        [nameof(onLoginCancel)] = (bridge, _) => bridge.onLoginCancel(),
        [nameof(onSwitchAccount)] = (bridge, text) => bridge.onSwitchAccount(text),
        [nameof(onLogoutSuccess)] = (bridge, text) => bridge.onLogoutSuccess(text),
        [nameof(onLogoutFailed)] = (bridge, text) => bridge.onLogoutFailed(text),
        [nameof(onLoginChannelUpdate)] = (bridge, text) => bridge.onLoginChannelUpdate(text),
        [nameof(OnTokenCheck)] = (bridge, text) => bridge.OnTokenCheck(text),
        [nameof(OnSetToken)] = (bridge, text) => bridge.OnSetToken(text),
        [nameof(OnWakeupFromGameCenter)] = (bridge, text) => bridge.OnWakeupFromGameCenter(text),
        [nameof(GameDataFromGameCenter)] = (bridge, text) => bridge.GameDataFromGameCenter(text),
        [nameof(OnPaymentNeedReLogin)] = (bridge, _) => bridge.OnPaymentNeedReLogin(),
        [nameof(onRelationNotify)] = (bridge, text) => bridge.onRelationNotify(text),
        [nameof(onQueryGameFriendsInfoDone)] = (bridge, text) => bridge.onQueryGameFriendsInfoDone(text),

        [nameof(OnPlayInfo)] = (bridge, text) => bridge.OnPlayInfo(text),
        [nameof(AntiAddiction)] = (bridge, text) => bridge.AntiAddiction(text),
        [nameof(OnRealNameAuth)] = (bridge, text) => bridge.OnRealNameAuth(text),

        [nameof(onGetPayUnitId)] = (bridge, text) => bridge.onGetPayUnitId(text),
        [nameof(onQuerySkusDone)] = (bridge, text) => bridge.onQuerySkusDone(text),
        [nameof(onQuerySkusFailed)] = (bridge, text) => bridge.onQuerySkusFailed(text),
        [nameof(onPaySuccess)] = (bridge, text) => bridge.onPaySuccess(text),
        [nameof(onPayFailed)] = (bridge, text) => bridge.onPayFailed(text),
        [nameof(onPayCancel)] = (bridge, text) => bridge.onPayCancel(text),
        [nameof(onPayUnknown)] = (bridge, text) => bridge.onPayUnknown(text),
        [nameof(onPaymentSuccess)] = (bridge, text) => bridge.onPaymentSuccess(text),
        [nameof(onUlmaraPayCallback)] = (bridge, text) => bridge.onUlmaraPayCallback(text),

        [nameof(onShareResult)] = (bridge, text) => bridge.onShareResult(text),
        [nameof(SavePhoto)] = (bridge, text) => bridge.SavePhoto(text),
        [nameof(CheckPhotoLibraryAuth)] = (bridge, text) => bridge.CheckPhotoLibraryAuth(text),
        [nameof(OpenShareUI)] = (bridge, text) => bridge.OpenShareUI(text),
        [nameof(SkipResult)] = (bridge, text) => bridge.SkipResult(text),
        [nameof(OnReceivePlatformRoomData)] = (bridge, text) => bridge.OnReceivePlatformRoomData(text),
        [nameof(onOpenURLResult)] = (bridge, text) => bridge.onOpenURLResult(text),

        [nameof(OnFCMPushToken)] = (bridge, text) => bridge.OnFCMPushToken(text),
        [nameof(OnAIHelpInitialized)] = (bridge, text) => bridge.OnAIHelpInitialized(text),
        [nameof(OnAIHelpMessageArrived)] = (bridge, text) => bridge.OnAIHelpMessageArrived(text),
        [nameof(JoinRoomCompleteHandler)] = (bridge, text) => bridge.JoinRoomCompleteHandler(text),
        [nameof(QuitRoomCompleteHandler)] = (bridge, text) => bridge.QuitRoomCompleteHandler(text),
        [nameof(onVoiceHeard)] = (bridge, text) => bridge.onVoiceHeard(text),
        [nameof(onAdShowSuccess)] = (bridge, text) => bridge.onAdShowSuccess(text),
        [nameof(onAdShowFailed)] = (bridge, text) => bridge.onAdShowFailed(text),
        [nameof(onAdComplete)] = (bridge, text) => bridge.onAdComplete(text),
        [nameof(onAdClick)] = (bridge, text) => bridge.onAdClick(text),
        [nameof(onAdClose)] = (bridge, text) => bridge.onAdClose(text),
    };

    /// <summary>
    /// For example, a message named OnTokenCheck with the text "0" ends in OnTokenCheck("0"), which
    /// invokes TokenCheckDlg with true.
    /// </summary>
    void Run(in HostMessage message)
    {
        if (!_callbacks.TryGetValue(message.Name, out var callback))
        {
            // Only the name is logged, since the text may hold login data, which must stay out of
            // the log. The message is dropped and not kept for later.
            Log.Warning($"The host sent {message.Name}, which has no callback. Add it to PlatformBridge.Callbacks.cs.");
            return;
        }
        // An exception in a callback, or in a listener that it invokes directly, stops here and
        // doesn't reach the caller of Run. What the callback changed before it failed is not
        // undone.
        try
        {
            // Callbacks can rely on a text that isn't null. A missing one becomes empty, which
            // ParaseAuthParam reads as no values and OnTokenCheck as a refusal.
            callback(this, message.Text ?? "");
        }
        catch (Exception exception)
        {
            // The message's name is put in front because the exception alone may not tell which
            // host call led to it.
            LogHandler.Instance.AddException($"{message.Name}: {exception.Message}", exception.StackTrace ?? "");
        }
    }
}
