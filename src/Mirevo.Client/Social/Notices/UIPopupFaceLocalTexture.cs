namespace Mirevo.Client.Social;

/// <summary>Shows the packaged pictures with which events greet the player. Pressing one can lead to its event.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupFaceLocalTexture")]
[Until(Stay.Screen)]
public class UIPopupFaceLocalTexture : PicturePopup<UIPopupFaceLocalTexture>
{
    public RawImage Picture;

    CActivity? _curActivity;

    static List<CActivity> Waiting => ActivityManager.Instance.LoginPicOpenATs;

    /// <summary>Opens only if there is something to show.</summary>
    public static void OpenUI()
    {
        if (OnlineState.InLobby && Waiting.Count > 0)
            ShowPopup();
    }

    public override void ShowNext()
    {
        while (Waiting is [var next, ..])
        {
            Waiting.RemoveAt(0);
            if (next is { IsShow: true, Ref: { PicOpen: true, PicName: var picture } }
                && Picture.SetTextureDynamic([$"{picture}_{Localization.CurrentLanguageSimple}", picture]))
            {
                _curActivity = next;
                PopUp();
                return;
            }
        }
        Close();
    }

    public void OnRawClick()
    {
        if (_curActivity is not { Ref.PicSwitchOpen: 1 } activity)
            return;
        Close();
        FunctionSkip.OpenUI(activity.Window, activity.AttachType);
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, Close);
        ShowNext();
    }
}
