/*
 * Advances an object by elapsed time that the caller supplies.
 */
namespace OrvoFramework.Interface;

public interface ITick
{
    void Tick(float deltaTime);
}
