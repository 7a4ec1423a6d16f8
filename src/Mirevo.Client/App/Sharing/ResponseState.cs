namespace Mirevo.Client.App;

/// <summary>How a share ended.</summary>
public enum ResponseState
{
    Success = 1,
    Fail = 2,
    Cancel = 3,
}
