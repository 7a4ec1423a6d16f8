namespace Mirevo.Client.UI;

/// <summary>Hides its node on any input.</summary>
public class ScreenPressHide : Component
{
    protected override void HookUpdate()
    {
        if (Input.AnythingPressed || Input.TouchCount > 0)
            Node.SetActive(false);
    }
}
