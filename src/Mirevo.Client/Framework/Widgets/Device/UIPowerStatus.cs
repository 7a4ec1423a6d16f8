namespace Mirevo.Client.Framework;

/// <summary>A small battery: how full it is, whether it is low, whether it is being charged.</summary>
public class UIPowerStatus : Component
{
    /// <summary>Picture 0 is the normal look and 1 that of a low battery.</summary>
    public UIImageSwitch ImageSwitch_BG, ImageSwitch_Value;

    public UIImageProgressTween ImageProgress_Value;
    public Node ChargIcon;

    public bool IsLowPower { get; private set; }
    public bool IsCharg { get; private set; }

    /// <summary>Until the device is asked.</summary>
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
