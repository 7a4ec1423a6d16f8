namespace Mirevo.Client.Lobby;

/// <summary>Lets the camera before chests flinch when one bursts.</summary>
public class OpenBoxCameraSet : Component
{
    static readonly NameHash _idle = "BoxCameraIdel", _open = "Open", _openSealed = "OpenFY";

    protected override void HookEnable()
    {
        When(OpenBoxAnimationEvent.PlayOpenBoxWobbleCameraAct, Flinch);
        When(UIPopupCommonOpenBox.PlayCameraAct, PlayAnimation);
    }

    /// <summary>Back to where it looks at the next chest from.</summary>
    void PlayAnimation() => Get<Animator>()?.Play(_idle);

    void Flinch(OpenBoxAnimationEvent chest) => Get<Animator>()?.Play(chest is OpenFYBoxAnimationEvent ? _openSealed : _open);
}
