namespace Mirevo.Client.App;

public enum EConfigUpdateState
{
    Checking = 0,
    Updating = 1,
    Finish = 2,
}
