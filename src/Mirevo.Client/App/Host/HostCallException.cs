/*
 * Reports a failed host call, with its cause where one exists.
 */
namespace Mirevo.Client.App;

public class HostCallException(string message, Exception? inner = null) : Exception(message, inner);
