/*
 * Plays the entrance and the exit of an unlocked mode's card. SetView fills the card and slides it
 * in; HideItemView then shrinks the picture while it flies to a target and reports the arrival.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The card of a newly unlocked mode.</summary>
public class UIUnlockModelItem : UILink
{
    const float SlideTime = .3f, FlightTime = .5f;
    const string Sound = "Sound/UI:xinmoshijiesuo", Sprite = "unlock_mode_";

    [Authored] Node _imgModeBG, _animMode, _animItem, _effectGo;
    [Authored] Text _txtModeTips;
    [Authored] Image _imgMode;

    public void SetView(PVPMODE mode)
    {
        // The mode's own picture is named first, then that of MirevoRank.
        _imgMode.SetSpriteDynamic([Sprite + (int)mode, Sprite + (int)PVPMODE.MirevoRank]);
        _txtModeTips.Content = Localization.GetText("mode_unlock_tips_2", Localization.GetText($"Mode_Type_{(int)mode}"));
        _imgModeBG.SetActive(true);
        _effectGo.SetActive(true);
        AudioManager.PlayEffect(Sound);
        Tween.MoveLocalX(_animItem, 0, SlideTime);
    }

    /// <param name="position">Target of the flying picture, in world coordinates.</param>
    /// <param name="action">Called when it arrives.</param>
    public void HideItemView(Vector3 position, Action? action)
    {
        _imgModeBG.SetActive(false);
        _effectGo.SetActive(false);
        Tween.Scale(_animMode, 0, FlightTime);
        // Flight and shrinking take the same time, so the picture has reached size zero when the
        // action runs.
        Tween.Move(_animMode, position, FlightTime).OnComplete(() => action?.Invoke());
    }
}
