/*
 * Tells callers that a host call gave no usable answer; HostApi throws it when no host is set, or
 * with the JsonException inside when the answer has the wrong type.
 */
namespace Mirevo.Client.Framework;

public class HostCallException(string message, Exception? inner = null) : Exception(message, inner);
