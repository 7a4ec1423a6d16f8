namespace Mirevo.Client.UI;

/// <summary>A small battery icon that shows the level and whether it is charging.</summary>
public class UIPowerStatus : Component
{
    /// <summary>Image 0 is the normal look, 1 is for a low battery.</summary>
    public UIImageSwitch ImageSwitch_BG, ImageSwitch_Value;

    public UIImageProgressTween ImageProgress_Value;
    public Node ChargIcon;

    public bool IsLowPower { get; private set; }
    public bool IsCharg { get; private set; }

    /// <summary>Sets the look until the battery level is known.</summary>
    public void Init()
    {
        SetPowerState(true);
        SetIsCharging(true);
    }

    public void SetPowerState(bool isLowPower)
    {
        if (IsLowPower == isLowPower)
            return;
        IsLowPower = isLowPower;
        ImageSwitch_BG.SetImage(isLowPower ? 1 : 0);
        ImageSwitch_Value.SetImage(isLowPower ? 1 : 0);
    }

    public void SetIsCharging(bool isCharg)
    {
        if (IsCharg == isCharg)
            return;
        IsCharg = isCharg;
        ChargIcon.SetActive(isCharg);
    }

    /// <param name="value">0 to 1.</param>
    public void SetPowerProgress(float value) => ImageProgress_Value.FreshValueNoTween(value);
}
