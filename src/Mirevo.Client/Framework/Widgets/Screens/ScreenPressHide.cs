namespace Mirevo.Client.Framework;

/// <summary>Hides its node as soon as the player does anything.</summary>
public class ScreenPressHide : Component
{
    protected override void HookUpdate()
    {
        if (Input.AnythingPressed || Input.TouchCount > 0)
            Node.SetActive(false);
    }
}
