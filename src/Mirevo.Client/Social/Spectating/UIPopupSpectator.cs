/*
 * Resumes or gives up the interrupted match that SpectatorMgr remembers; the back key gives it up
 * too.
 */
namespace Mirevo.Client.Social;

/// <summary>Offers to continue watching a match. Closing it gives the match up.</summary>
[Until(Stay.Screen)]
[ResourceConfig("UI/Templates/Hall/Spectator/UIPopupSpectator")]
public class UIPopupSpectator : UIClosableMenu<UIPopupSpectator>
{
    public void OnClickSpectator() => SpectatorMgr.Instance.DoRespectatorLast(quit: false, isIn =>
    {
        // With no answer the match stays remembered, so the popup stays open for another try; a
        // refusal forgets it and closes.
        if (!IsDestroyed && (isIn || !SpectatorMgr.Instance.HasCurrentSpectator))
            Close();
    });

    public void OnClose()
    {
        SpectatorMgr.Instance.DoRespectatorLast(quit: true);
        Close();
    }

    protected override void OnInitialize() => When(BackKey.Pressed, OnClose);
}
