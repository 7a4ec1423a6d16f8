/*
 * Maps message ids to the marked methods of registered objects and calls them when a message comes
 * in. Reflection looks up a class's marked methods once and caches them statically for all links,
 * while the handlers themselves belong to one link. TcpNetwork ends the matching wait first and
 * then calls HandleMessage, which runs the handlers in order of registration.
 */
using System.Reflection;

namespace Mirevo.Client.Net;

/// <summary>The handlers that objects have registered on one link.</summary>
public class CSTcpMsgCallbackDict
{
    /// <summary>Methods marked with <see cref="CsTcpMsgCallback"/>, by class.</summary>
    static readonly Dictionary<Type, List<(CSMsgID Id, MethodInfo Method)>> _instanceCallbackMethods = [];

    readonly Dictionary<CSMsgID, List<Handler>> _instanceDict = [];

    /// <summary>An object that registers twice is called twice.</summary>
    public void RegisterMsgCallback(object? obj)
    {
        if (obj == null)
            return;
        foreach (var (id, method) in MethodsOf(obj.GetType()))
        {
            if (!_instanceDict.TryGetValue(id, out var handlers))
                _instanceDict.Add(id, handlers = []);
            handlers.Add(new Handler(obj, method));
        }
    }

    public void UnregisterMsgCallback(object? obj)
    {
        // The cache knows a class only once an object of it has registered, so a missing entry
        // means nothing to remove.
        if (obj == null || !_instanceCallbackMethods.TryGetValue(obj.GetType(), out var methods))
            return;
        foreach (var (id, method) in methods)
        {
            // Takes out only the newest match, so an object registered twice is still called once
            // afterwards.
            if (_instanceDict.TryGetValue(id, out var handlers)
                && handlers.FindLastIndex(handler => handler.Target == obj && handler.Method == method) is >= 0 and var last)
                handlers.RemoveAt(last);
        }
    }

    /// <summary>
    /// Returns whether anybody handles the message. Handlers may register and unregister meanwhile; one that fails keeps it from nobody.
    /// </summary>
    public bool HandleMessage(CSTcpMsg msg)
    {
        // Unregistering can leave an empty list behind, which counts as unhandled.
        if (!_instanceDict.TryGetValue(msg.Head.MsgId, out var handlers) || handlers.Count == 0)
            return false;
        if (handlers.Count == 1)
        {
            handlers[0].Call(msg);
            return true;
        }
        // Looping over a copy lets handlers change the list; one removed meanwhile still gets this
        // message.
        foreach (var handler in handlers.ToArray())
            handler.Call(msg);
        return true;
    }

    static List<(CSMsgID, MethodInfo)> MethodsOf(Type type)
    {
        if (!_instanceCallbackMethods.TryGetValue(type, out var methods))
        {
            // Reflection leaves out private methods of base classes, so a marked one there is not
            // found through a derived object.
            methods = type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .SelectMany(method => method.GetCustomAttributes<CsTcpMsgCallback>(inherit: true).Select(mark => (mark.MsgId, method)))
                .ToList();
            _instanceCallbackMethods.Add(type, methods);
        }
        return methods;
    }

    sealed class Handler(object target, MethodInfo method)
    {
        /// <summary>Made for the first message: most kinds never come.</summary>
        CSTcpMsg.Callback? _call;

        public object Target => target;

        public MethodInfo Method => method;

        public void Call(CSTcpMsg msg)
        {
            // Make runs inside the try as well: if it fails, the error is logged, _call stays null
            // and the next message tries again.
            try
            {
                (_call ??= Make())(msg);
            }
            catch (Exception exception)
            {
                LogHandler.Instance.AddException(exception);
            }
        }

        CSTcpMsg.Callback Make()
        {
            if (method.GetParameters()[0].ParameterType == typeof(CSTcpMsg))
                return method.CreateDelegate<CSTcpMsg.Callback>(target);
            // The parameter type differs by method, so no common delegate type fits.
            var invoker = MethodInvoker.Create(method);
            return msg =>
            {
                if (MsgField.Of(msg!.Head.MsgId)?.Get(msg) is { } news) // else the packet is damaged
                    invoker.Invoke(target, news);
            };
        }
    }
}
