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
        var hasGradient = _GetBattlePassportNameColor(specialType, out var top, out var bottom);
        name.FontStyle = hasGradient ? FontStyle.Bold : nameDefaultStyle;
        name.SetTextStyle(text =>
        {
            var gradient = hasGradient ? text.Node.GetOrAdd<Gradient>() : text.Get<Gradient>();
            gradient?.Enabled = hasGradient;
            if (hasGradient)
                (gradient!.Color1, gradient.Color2) = (UIUtility.StringToColor(top[1..]), UIUtility.StringToColor(bottom[1..]));
        });
        if (_GetBattlePassportNameLightColor(specialType) is { } light)
            name.SetTextFlowLightColor(light);
        else
            name.SetTextStyle(FlowLightEx.DisableFlowLight);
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
}
