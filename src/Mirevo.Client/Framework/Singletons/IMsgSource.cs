namespace Mirevo.Client.Framework;

/// <summary>A link to a server, as lower code sees it.</summary>
public interface IMsgSource
{
    /// <summary>Calls all methods of the object that are marked for a message, whenever such a message comes.</summary>
    /// <returns>What ends it, for <c>AtEnd</c>.</returns>
    Action RegisterMsgCallback(object handerObj);
}
