namespace Mirevo.Client.Lobby;

/// <summary>Lets the camera before chests flinch when one bursts.</summary>
public class OpenBoxCameraSet : Component
{
    static readonly NameHash idle = "BoxCameraIdel", open = "Open", openSealed = "OpenFY";

    protected override void HookEnable()
    {
        When(OpenBoxAnimationEvent.PlayOpenBoxWobbleCameraAct, Flinch);
        When(UIPopupCommonOpenBox.PlayCameraAct, PlayAnimation);
    }

    /// <summary>Back to where it looks at the next chest from.</summary>
    void PlayAnimation() => Get<Animator>()?.Play(idle);

    void Flinch(OpenBoxAnimationEvent chest) => Get<Animator>()?.Play(chest is OpenFYBoxAnimationEvent ? openSealed : open);
}
