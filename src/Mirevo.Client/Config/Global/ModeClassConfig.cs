namespace Mirevo.Client.Config;

/// <summary>To which page of the mode selection a class of the mode table belongs.</summary>
public class ModeClassConfig
{
    public int Class;
    public EModeClassType ClassType;
}
