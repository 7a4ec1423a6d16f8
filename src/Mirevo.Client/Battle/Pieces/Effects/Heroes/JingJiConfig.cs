namespace Mirevo.Client.Battle;

/// <summary>On figures that can grow thorns: where.</summary>
[Authored]
public class JingJiConfig : Component
{
    public JingjiInfo[] infoArray = [];
}
