namespace Mirevo.Client.UI;

public enum eTipsType
{
    Nothing = 0,
    DownSide = 1,
    RightSide = 2,
}
