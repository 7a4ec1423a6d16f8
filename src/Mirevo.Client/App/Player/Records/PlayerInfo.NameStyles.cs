namespace Mirevo.Client.App;

/// <summary>Coloured names, some with a moving highlight, for owners of certain battle passes.</summary>
public partial class PlayerInfo
{
    /// <param name="icon">Always hidden, because no style has an icon.</param>
    /// <param name="specialType">-1 for the player's own style.</param>
    /// <param name="nameDefaultStyle">Used for names without colours.</param>
    public void SetNamePassPortInfo(Image? icon, ScrollRoleText? name, int specialType, FontStyle nameDefaultStyle)
    {
        if (specialType == -1)
            specialType = (int)BattlePassportSpecialNameType;
        icon?.Node.SetActive(false);
        if (name == null)
            return;
        name.FontStyle = _GetBattlePassportNameColor(specialType, out _, out _) ? FontStyle.Bold : nameDefaultStyle;
        name.SetTextStyle(text => ColorName(text, specialType));
        if (_GetBattlePassportNameLightColor(specialType) is { } light)
            name.SetTextFlowLightColor(light);
        else
            name.SetTextStyle(FlowLightEx.DisableFlowLight);
    }

    /// <summary>For a name in a simple text.</summary>
    /// <param name="specialType">0 for a name like all others.</param>
    public void SetNamePassPortInfo(TextGraphic name, uint specialType)
    {
        ColorName(name, (int)specialType);
        if (_GetBattlePassportNameLightColor((int)specialType) is { } light)
            name.SetTextFlowLightColor(light);
        else
            name.DisableFlowLight();
    }

    public bool _GetBattlePassportNameColor(int specialType, out string gradientTop, out string gradientBot)
    {
        (gradientTop, gradientBot) = specialType switch
        {
            1 => ("#ff754b", "#ff3d36"),
            2 => ("#ffc14a", "#ffa422"),
            _ => ("", ""),
        };
        return gradientTop != "";
    }

    public Color? _GetBattlePassportNameLightColor(int specialType) => specialType == 1 ? new Color(1, .9058824f, .3960784f) : null;

    void ColorName(TextGraphic name, int specialType)
    {
        var hasGradient = _GetBattlePassportNameColor(specialType, out var top, out var bottom);
        var gradient = hasGradient ? name.Node.GetOrAdd<Gradient>() : name.Get<Gradient>();
        gradient?.Enabled = hasGradient;
        if (hasGradient)
            (gradient!.Color1, gradient.Color2) = (UIUtility.StringToColor(top[1..]), UIUtility.StringToColor(bottom[1..]));
    }
}
