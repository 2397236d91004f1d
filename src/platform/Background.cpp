#include "platform/Background.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <system_error>
#include <thread>

namespace {

struct Job {
    Task work, then;
};

// The thread lives as long as the program and hands back each job that is done through a pipe.
class Worker {
public:
    Worker()
    {
        if (::pipe(done_) != 0)
            throw std::system_error(errno, std::generic_category(), "no pipe");
        for (const int end : done_)
            ::fcntl(end, F_SETFD, FD_CLOEXEC);
        Loop::watch(done_[0], true, false, [this](bool, bool) { takeBack(); });
        std::thread([this] { work(); }).detach();
    }

    void give(std::unique_ptr<Job> job)
    {
        const std::lock_guard lock(mutex_);
        waiting_.push_back(job.release());
        Loop::underWay(1);
        some_.notify_one();
    }

private:
    void work()
    {
        for (;;) {
            std::unique_lock lock(mutex_);
            some_.wait(lock, [this] { return !waiting_.empty(); });
            Job* const job = waiting_.front();
            waiting_.pop_front();
            lock.unlock();
            job->work();
            while (::write(done_[1], &job, sizeof job) < 0 && errno == EINTR) { }
        }
    }

    void takeBack()
    {
        Job* done = nullptr;
        if (::read(done_[0], &done, sizeof done) != sizeof done)
            return;
        const std::unique_ptr<Job> job(done);
        Loop::underWay(-1);
        job->then();
    }

    int done_[2];
    std::mutex mutex_;
    std::condition_variable some_;
    std::deque<Job*> waiting_;
};

// Threads that live as long as the program, and help with the latest work.
class Helpers {
public:
    Helpers()
    {
        constexpr unsigned mostCores = 4;
        for (unsigned core = 1; core < std::min(mostCores, std::thread::hardware_concurrency()); ++core)
            std::thread([this] { help(); }).detach();
    }

    void share(int count, const std::function<void(int)>& work)
    {
        Shared shared {work, count};
        std::unique_lock lock(mutex_);
        open_ = &shared;
        some_.notify_all();
        takeParts(shared, lock);
        done_.wait(lock, [&] { return shared.done == count; });
    }

private:
    struct Shared {
        const std::function<void(int)>& work;
        int count, taken = 0, done = 0;
    };

    void takeParts(Shared& shared, std::unique_lock<std::mutex>& lock)
    {
        while (shared.taken < shared.count) {
            const int part = shared.taken++;
            lock.unlock();
            shared.work(part);
            lock.lock();
            ++shared.done;
        }
        if (open_ == &shared)
            open_ = nullptr;
        done_.notify_all();
    }

    void help()
    {
        for (std::unique_lock lock(mutex_);;) {
            some_.wait(lock, [this] { return open_ != nullptr; });
            takeParts(*open_, lock);
        }
    }

    std::mutex mutex_;
    std::condition_variable some_, done_;
    Shared* open_ = nullptr;
};

}

void sideBySide(int count, const std::function<void(int)>& work)
{
    static auto* const helpers = new Helpers;
    helpers->share(count, work);
}

void inBackground(Task work, Task then)
{
    static auto* const worker = new Worker;
    worker->give(std::make_unique<Job>(Job {std::move(work), std::move(then)}));
}

void inAThreadOfItsOwn(Task work, Task then)
{
    int ends[2];
    if (::pipe2(ends, O_CLOEXEC) != 0)
        return Loop::post(std::move(then));
    Loop::underWay(1);
    Loop::watch(ends[0], true, false, [then = std::move(then), heard = ends[0], said = ends[1]](bool, bool) {
        const Task last = then;
        Loop::unwatch(heard);
        ::close(heard);
        ::close(said);
        Loop::underWay(-1);
        last();
    });
    std::thread([work = std::move(work), said = ends[1]] {
        work();
        while (::write(said, "", 1) < 0 && errno == EINTR) { }
    }).detach();
}
