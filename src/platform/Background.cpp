#include "platform/Background.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <memory>
#include <system_error>
#include <thread>

namespace {

struct Job {
    Task work, then;
    std::thread thread;
};

// Where threads hand in the jobs that are done.
struct Done {
    Done()
    {
        if (::pipe(ends) != 0)
            throw std::system_error(errno, std::generic_category(), "no pipe");
        for (const int end : ends)
            ::fcntl(end, F_SETFD, FD_CLOEXEC);
        Loop::watch(ends[0], true, false, [this](bool, bool) { take(); });
    }
    void take() const
    {
        Job* done = nullptr;
        if (::read(ends[0], &done, sizeof done) != sizeof done)
            return;
        const std::unique_ptr<Job> job(done);
        job->thread.join();
        Loop::underWay(-1);
        job->then();
    }
    void give(Job* job) const
    {
        while (::write(ends[1], &job, sizeof job) < 0 && errno == EINTR) {
        }
    }
    int ends[2];
};

}

void inBackground(Task work, Task then)
{
    static const auto* done = new Done;
    auto job = std::make_unique<Job>(Job{std::move(work), std::move(then), {}});
    job->thread = std::thread([job = job.get()] {
        job->work();
        done->give(job);
    });
    job.release();
    Loop::underWay(1);
}
